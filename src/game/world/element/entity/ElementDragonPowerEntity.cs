using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.UI;
using OrvoGame.World.Element.Entity;

namespace OrvoGame.World.Element;

/// <summary>Lends the player its dragon power for as long as it lies in the camp.</summary>
public sealed class ElementDragonPowerEntity(
    string name, SceneObject trans, ElementLayer layer, ElementInfo info, WorldLocation location, int dragonPower)
    : ElementMainEntity(name, trans, layer, info, location)
{
    public int DragonPower { get; } = dragonPower;

    public override void OnPushLayer(bool isNew, bool fromMerge)
    {
        if (!isNew || !IsUnlocked || Info.GivenDragonPower != 0 || !WorldHelper.IsCampWorld())
            return;
        Info.GivenDragonPower = DragonPower;
        HomeManager.AddDragonPower(DragonPower);
        if (!fromMerge)
            ToastHelper.ShowNpcDragonScene(GetTransform(), new Vector2(0, 1.5f), $"+{DragonPower}", 1.5f);
    }

    public override void OnPopLayer()
    {
        var given = Info.GivenDragonPower;
        Info.GivenDragonPower = 0;
        if (given != 0)
            HomeManager.AddDragonPower(-given);
    }

    public override void OnMergePopLayer() => OnPopLayer();
}
