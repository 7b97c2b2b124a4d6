using OrvoFramework.Core.Log;
using OrvoFramework.Game;
using OrvoGame.UI;
using OrvoGame.World.Element;

namespace OrvoGame.World.Build.Item;

/// <summary>Room for a currency. It glitters while a tap would take something out of it.</summary>
/// <param name="effects">By the level of the building, from 1.</param>
/// <param name="toastID">The text that tells of the new room.</param>
public abstract class BuildStoreItem(ElementBuildEntity entity, string currencyName, AssetUri[] effects, int toastID)
    : BuildBaseItem(entity)
{
    private readonly LoopEffect _glitter = new();

    public int Value => Param;

    public override void OnPushBuild(bool isNew)
    {
        _events.On<ClickRemainCountChangedEvent>(OnClickRemainCountChanged);
        CheckLoopSfx();
        if (isNew)
            ToastHelper.ShowStorageScene(Lang.Get(toastID, Value), GetBuild().Position + Vector2.UnitY);
    }

    public override void Dispose()
    {
        _glitter.Stop();
        base.Dispose();
    }

    private void OnClickRemainCountChanged(ClickRemainCountChangedEvent evt)
    {
        if (evt.Entity == GetBuild())
            CheckLoopSfx();
    }

    private void CheckLoopSfx()
    {
        var level = GetBuild().Level;
        if (GetBuild().Fission?.GetClickRemainCount() is not > 0)
            _glitter.Stop();
        else if (effects.ElementAtOrDefault(level - 1) is { } effect)
            _glitter.Play(Picture, effect);
        else
            OLogger.OError($"error build {currencyName} sfx : level{level}");
    }
}
