using OrvoGame.World.Build.Item;

namespace OrvoGame.World.Element;

/// <summary>A knock brings out the first worker who rests inside.</summary>
public sealed class ElementBuildHouseHandler(ElementMainEntity master) : ElementBaseHandler(master)
{
    public override bool IsUseful => false;

    public override void OnClick()
    {
        if (Master is ElementBuildEntity { BuildItem: BuildHouseItem house } && house.GetRestFirstNpc() is { } npc)
            house.RemoveRestNpc(npc);
    }
}
