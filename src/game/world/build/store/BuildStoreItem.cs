/*
 * Shows when a store building has something to take, by switching a looping effect on the
 * building's picture. The constructor picks effect list and toast text by currency, and
 * OnPushBuild starts listening for tap count changes. Both paths end in Glitter, which reads the
 * count afresh.
 */
using OrvoFramework.Core.Log;
using OrvoGame.Helper;
using OrvoGame.Player.Currency;
using OrvoGame.UI;
using OrvoGame.World.Element;

namespace OrvoGame.World.Build.Item;

/// <summary>Room for coins or wood. It glitters while a tap would take something out of it.</summary>
public sealed class BuildStoreItem : BuildBaseItem
{
    private readonly LoopEffect _glitter;
    private readonly int _newRoomText;

    public BuildStoreItem(ElementBuildEntity entity, CurrencyType currency)
        : base(entity)
    {
        (var name, var glitter, _newRoomText) = currency == CurrencyType.Wood
            ? ("wood", Configure.Effect.World.WoodProduceUri, TextId.RoomForWood)
            : ("coin", Configure.Effect.World.CoinProduceUri, TextId.RoomForCoins);
        // Level 1 takes entry 0. A level past the list gets the default entry, so with three
        // effects level 4 only logs an error.
        _glitter = new LoopEffect(Picture, glitter.ElementAtOrDefault(entity.Level - 1));
        if (entity.Level > glitter.Length)
            OLogger.OError($"error build {name} sfx : level{entity.Level}");
    }

    public int Value => Param;

    public override void OnPushBuild(bool isNew)
    {
        _events.On<ClickRemainCountChangedEvent>(OnClickRemainCountChanged);
        // The event reports changes only, so the first state is set here.
        Glitter();
        if (isNew)
            ToastHelper.ShowStorageScene(Lang.Get(_newRoomText, Value), GetBuild().Position + Vector2.UnitY);
    }

    public override void Dispose()
    {
        _glitter.Show(false);
        base.Dispose();
    }

    private void OnClickRemainCountChanged(ClickRemainCountChangedEvent evt)
    {
        if (evt.Entity == GetBuild())
            Glitter();
    }

    /// <summary>
    /// Without Fission the comparison with null is false and the glitter stays off.
    /// </summary>
    private void Glitter() => _glitter.Show(GetBuild().Fission?.GetClickRemainCount() > 0);
}
