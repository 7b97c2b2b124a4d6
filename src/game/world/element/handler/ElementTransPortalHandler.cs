using OrvoFramework.Core.Motion;
using OrvoFramework.Game;
using OrvoGame.Config;
using OrvoGame.Home;

namespace OrvoGame.World.Element;

/// <summary>Calls the likeness of one of the camp's workers, of its own family if there is one, and closes.</summary>
public sealed class ElementTransPortalHandler(ElementMainEntity master) : ElementBaseHandler(master)
{
    public override void OnAttach() => Master.ExecuteMotion(
        MotionHelper.Sequence().Wait(2).Scale(0.1f, Vector3.Zero, false).Callback(Close).Flush());

    /// <summary>In one step: a save that held both the worker and the portal would call a second one.</summary>
    private void Close()
    {
        CallNpc();
        Master.PopSelf();
        AudioManager.PlaySound(Configure.Audio.World.NpcHouseActUri);
    }

    private void CallNpc()
    {
        var everyone = HomeManager.GetWorldInfo().NpcInfo.NpcInfoList;
        if (!int.TryParse(Params, out var race) || everyone.Count == 0)
            return;
        var family = everyone.FindAll(npc => ConfigManager.Npc[npc.ID]?.Race == race);
        var choice = family.Count > 0 ? family : everyone;
        World.GetNpcLayer().PushNpc(Host.Random.Pick(choice).ID, Master.Position, true);
    }
}
