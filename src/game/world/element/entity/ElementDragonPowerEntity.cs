/*
 * Keeps the player's dragon power in step with what this element lends. The saved GivenDragonPower
 * records the amount lent, so a change is applied as a difference and the whole can be taken back.
 * OnPushLayer lends, OnMoved adjusts after a move to other ground, and both pop methods return it.
 */
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.UI;
using OrvoGame.World.Element.Entity;

namespace OrvoGame.World.Element;

/// <summary>Lends the player its dragon power for as long as it lies in the camp, at home twice as much.</summary>
public sealed class ElementDragonPowerEntity : ElementMainEntity
{
    private readonly int _dragonPower;

    public ElementDragonPowerEntity(
        string name, SceneObject trans, ElementLayer layer, ElementInfo info, WorldLocation location, int dragonPower)
        : base(name, trans, layer, info, location)
    {
        _dragonPower = dragonPower;
        _events.On<AttachElementEvent>(OnMoved);
    }

    public int DragonPower => Fission?.IsAtHome == true ? 2 * _dragonPower : _dragonPower;

    public override void OnPushLayer(bool isNew, bool fromMerge)
    {
        // Saved with 50 and still worth 50, it has a change of 0 and lends nothing twice; worth
        // 100 by now, it lends the other 50. With nothing given yet, it lends only when it is new.
        var (isFirst, change) = (Info.GivenDragonPower == 0, DragonPower - Info.GivenDragonPower);
        if (!IsUnlocked || change == 0 || (isFirst && !isNew) || !WorldHelper.IsCampWorld())
            return;
        Lend(change);
        if (isFirst && !fromMerge)
            ShowChange(change);
    }

    public override void OnPopLayer()
    {
        var given = Info.GivenDragonPower;
        // Once the record is cleared, a second call finds 0 and takes nothing more.
        Info.GivenDragonPower = 0;
        if (given != 0)
            HomeManager.AddDragonPower(-given);
    }

    public override void OnMergePopLayer() => OnPopLayer();

    private void OnMoved(AttachElementEvent evt)
    {
        var change = DragonPower - Info.GivenDragonPower;
        // The event also comes for other elements. Without a fission the home bonus can't be told,
        // and a given amount of 0 means there is no loan to adjust.
        if (evt.Master != this || Fission is null || Info.GivenDragonPower == 0 || change == 0)
            return;
        Lend(change);
        ShowChange(change);
    }

    private void Lend(int change)
    {
        Info.GivenDragonPower += change;
        HomeManager.AddDragonPower(change);
    }

    private void ShowChange(int change) =>
        ToastHelper.ShowNpcDragonScene(GetTransform(), new Vector2(0, 1.5f), $"{change:+0;-0}", 1.5f);
}
