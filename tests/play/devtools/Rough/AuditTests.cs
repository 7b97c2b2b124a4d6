using OrvoFramework.Game;
using OrvoGame.Home;
using OrvoGame.Player;
using OrvoGame.UI.Home;
using OrvoGame.UI.Level;
using OrvoGame.World;
using OrvoGame.World.Element;
using OrvoGame.World.Element.Entity;
using OrvoGame.World.LootOrb;
using OrvoGame.World.Npc;
using Tolvan.Play.Rough;

namespace Tolvan.Play.Tests;

/// <summary>Each check of the rough runs is shown a game that is broken in its way.</summary>
public sealed class AuditTests : PlayTest
{
    private const int Log = 2000101;
    private const int Mossling = 1011;

    private static readonly Dictionary<string, Action<AuditTests>> Damage = new()
    {
        ["isn't in the grid"] = static t => Cells[t._tile.X, t._tile.Y] = null,
        ["is taken by"] = static t => Cells[t.Beside.X, t.Beside.Y] = t._thing,
        [") isn't in the record"] = static t => Things.SetElementInfo(t._tile, null),
        ["has a record of"] = static t => Things.SetElementInfo(t.Beside, new ElementInfo(Log)),
        ["on no tile and in no hand"] = static t => Stage.Elements.DetachElement(t._thing),
        ["away from its tile"] = static t => t._thing.Position += Vector2.UnitX,
        [") is hidden"] = static t => t._thing.SetActive(false),
        ["sleeps on living land"] = static t => t._thing.SetUnlockState(false, false, false),
        ["kept free for nothing"] = static t => Stage.Elements.AllocLocation(new WorldLocation(t.Beside)),
        ["] has no object"] = static t => t._thing.SetParent(null, true),
        ["] is a ghost"] = static t =>
            WorldFactory.CreateElementMain(Stage.Elements, new ElementInfo(Log), new WorldLocation(t.Beside)),
        ["1011 isn't in the record"] = static t => Workers.DeleteNpcFromArchive(t._worker.Info),
        ["have no worker"] = static _ => Workers.AddNpcToArchive(Workers.CreateNpcInfo(Mossling, default)),
        ["share a number"] = static t => Workers.PushNpc(new(t._worker.UniqueID, Mossling, default), true, true),
        ["1011 is a ghost"] = static _ => WorldFactory.CreateNpc(Workers, Workers.CreateNpcInfo(Mossling, default)),
        ["is nowhere"] = static t => t._worker.Position = new Vector2(float.NaN),
        ["is in no house"] = static t => t._worker.Work.Rest(),
        ["1011 is hidden"] = static t => t._worker.SetActive(false),
        ["hangs in no hand"] = static t => Workers.DetachNpc(t._worker),
        ["isn't in the record once"] = static t => Stage.World.GetLootOrbInfo().RemoveLootOrb(t._orb.Info),
        ["has no orb"] = static _ => Stage.World.GetLootOrbInfo().AddLootOrb(NewOrb()),
        ["LootOrb is a ghost"] = static t => WorldFactory.CreateLootOrb(t._orb.GetLayer(), NewOrb()),
        ["the mist on"] = static t => Stage.World.GetFogLayerInfo().FogValueList![t._tile.X, t._tile.Y] = 1,
        ["> is a ghost"] = static t => WorldFactory.CreateFog(Stage.World.GetFogLayer(), t._tile, 1),
        ["the land on"] = static _ => Stage.World.GetUnlockSystemInfo().SetMapData(Stage.World.GetMapData()),
        ["HomeMainUI is missing"] = static _ => UIManager.CloseUI<HomeMainUI>(),
        ["light of 1 comes"] = static _ => HomeManager.AddDragonPower(1),
        ["energy is below 0"] = static _ => HomeManager.GetUserPowerInfo().SetPower(-1000),
    };

    private readonly Audit _audit;
    private readonly Vector2Int _tile;
    private readonly ElementMainEntity _thing;
    private readonly BaseNpc _worker;
    private readonly LootOrbEntity _orb;

    public AuditTests()
    {
        _audit = new Audit(Player);
        _tile = Stage.Lawn(Player);
        _thing = Stage.Put(Log, _tile);
        _worker = Stage.Hatch(Mossling, _tile + new Vector2Int(0, 3));
        _orb = Stage.World.GetLootOrbLayer().PushOrb(NewOrb())!;
    }

    public static TheoryData<string> Faults => [.. Damage.Keys];

    private static ElementBaseEntity?[,] Cells => Stage.Elements.GetElementList();

    private static ElementLayerInfo Things => Stage.World.GetElementLayerInfo();

    private static NpcLayer Workers => Stage.World.GetNpcLayer();

    private Vector2Int Beside => _tile + new Vector2Int(1, 0);

    [Theory]
    [MemberData(nameof(Faults))]
    public void TheAuditFinds(string fault)
    {
        _audit.Check();

        Damage[fault](this);

        Assert.Contains(fault, Assert.Throws<PlayException>(_audit.Check).Message);
    }

    [Theory]
    [InlineData("input is off")]
    [InlineData("the world stands still")]
    [InlineData("things take no touch")]
    [InlineData("a window can't be left")]
    public void NoWayOutIsFoundWhen(string trap)
    {
        Player.Type(Key.Escape);
        WayOut.Find(Player);

        if (trap == "input is off")
            Host.Input.IsEnabled = false;
        else if (trap == "the world stands still")
            PlayerManager.PauseSys.PauseWorld(true);
        else if (trap == "things take no touch")
            _thing.UnRegisterTouch();
        else
            UIManager.OpenUI<LevelCountDownUI>(1000, null);

        Assert.StartsWith("Lost", Assert.Throws<PlayException>(() => WayOut.Find(Player)).Message);
    }

    private static LootOrbInfo NewOrb() => new(Vector2.Zero, [new LootOrbItemInfo(Log)]);
}
