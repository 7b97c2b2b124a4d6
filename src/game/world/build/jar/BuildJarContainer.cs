/*
 * Listens for merges and may put a jar near the place for each new element that the merge gave.
 * The element's row in the jar table decides whether jars are open for it, how likely one is, and
 * its time and price. How many times the row has given a jar is kept in the behavior data, which
 * tells the first from later ones.
 */
using OrvoGame.Config;
using OrvoGame.Config.World;
using OrvoGame.Data.Behavior;
using OrvoGame.Helper;
using OrvoGame.World.Build.Item;
using OrvoGame.World.Element;
using OrvoGame.World.Element.Entity;

namespace OrvoGame.World.Build.Container;

/// <summary>Puts jars beside some merges: the first time always, later by chance.</summary>
public sealed class BuildJarContainer : BuildBaseContainer<BuildJarItem>
{
    private const int Certain = 10000;

    public BuildJarContainer(GameWorld world)
        : base(world) => _events.On<MergeElementEvent>(OnMergeElement);

    protected override BuildJarItem CreateBuild(ElementBuildEntity entity, ElementInfo info) => new(entity, info);

    protected override void OnPopBuild(BuildJarItem item, bool isMerged) =>
        World.GetBuildSystemInfo().JarInfoList.Remove(item.Info);

    private void OnMergeElement(MergeElementEvent evt)
    {
        if (WorldHelper.IsLevelWorld() || ConfigManager.Jar[evt.ElementID] is not { IsOpen: true } row)
            return;
        for (var i = WorldHelper.GetMergeListNewElementCount(evt.ElementID, evt.MergeResultList); i > 0; i--)
            GenerateJar(row, evt.BasePosition);
    }

    private void GenerateJar(JarCfgLine row, Vector2Int position)
    {
        var layer = World.GetElementLayer();
        var jar = ConfigManager.Element[row.JarID]!;
        // Without room nothing is counted, so a first jar stays due for a later merge.
        if (layer.Locater.FindRoom(position, jar.Size) is not { } tile)
            return;
        var isFirst = BehaviorDataManager.Instance.GetJarItemDispatchTime(row.ID) < 1;
        // Weight is out of 10000: at 2500 about one roll in four gives a jar, and at 10000 none is
        // turned down.
        if (!isFirst && Host.Random.Range(0, Certain) > row.Weight)
            return;
        // Time and price go into the record before the push, which hands it on to the new
        // building.
        var info = new ElementInfo(row.JarID);
        info.JarInfo.Time = isFirst ? row.FirstTime : row.CommonTime;
        info.JarInfo.Price = isFirst ? row.FirstCost : row.CommonCost;
        if (layer.PushElementAbsolute(info, tile, true, false, World.GetTileWorldPosWithIndex(position)) is not null)
            Analyzer.ActJar.Show(jar.Params);
        BehaviorDataManager.Instance.IncrementJarItemDispatchTime(row.ID);
    }
}
