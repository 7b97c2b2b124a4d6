/*
 * Opens and closes GuideTapUI hints over elements as world events come in. The TapGuide row of an
 * element id gives the power range, the operations needed and the hint limit, and IsShouldGuide
 * checks the first two against the home record and the saved tallies. Opened hints are kept by row
 * in _guideTapUICache, and HandleTapElement counts only for rows found there. Startup must come
 * before any use of Instance, and Shutdown ends the subscriptions.
 */
using OrvoFramework.Core.Event;
using OrvoGame.Config;
using OrvoGame.Config.Guide;
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.Player;
using OrvoGame.UI;
using OrvoGame.UI.Guide;
using OrvoGame.World;
using OrvoGame.World.Element;
using OrvoGame.World.Npc;
using OrvoGame.World.Work;

namespace OrvoGame.Guide;

/// <summary>Writes over things what to do with them, until the player has done it often enough.</summary>
public sealed class ItemOperateGuideManager
{
    /// <summary>By row of the table, since the world was loaded. Closed ones still count for its limit.</summary>
    private readonly Dictionary<TapGuideCfg, List<GuideTapUI>> _guideTapUICache = [];
    private readonly CatchHint _catchHint = new();
    private readonly Subscriptions _events = new();

    private ItemOperateGuideManager()
    {
        _events.On<UnloadWorldEvent>(OnUnloadWorld);
        _events.On<ActiveElementEvent>(OnActiveElement);
        _events.On<ClickElementEvent>(OnClickElement);
        _events.On<ContractCompleteEvent>(OnContractComplete);
        _events.On<NpcSleepEvent>(OnWorkerGone);
        _events.On<PopNpcEvent>(OnWorkerGone);
        _events.On<NpcAwakeEvent>(OnWorkerCome);
        _events.On<PushNpcEvent>(OnWorkerCome);
        _events.On<DragonPowerChangedEvent>(OnPowerChanged);
        _events.On<PushFloatingEvent>(evt => _catchHint.Show(evt.Entity));
        _events.On<GetFloatingEvent>(_ => _catchHint.Learn());
    }

    public static ItemOperateGuideManager Instance { get; private set; } = null!;

    /// <summary>
    /// Throws when no world is loaded. IsShouldGuide gets here only for Collect rows that passed
    /// its other tests.
    /// </summary>
    private static NpcLayer Workers => WorldManager.GetWorld()!.GetNpcLayer();

    public static void Startup() => Instance = new ItemOperateGuideManager();

    public static void Shutdown()
    {
        Instance._events.Dispose();
        Instance = null!;
    }

    /// <summary>
    /// Both power bounds are inclusive, and an OperateCount of 0 sets no limit. With 3, tallies of
    /// 0 to 2 still guide and the third operation ends it. Collect also needs a worker awake, or
    /// there is nobody to send.
    /// </summary>
    private static bool IsShouldGuide(TapGuideCfg row)
    {
        var power = HomeManager.GetDragonPower();
        return power >= row.AppearDragonPower && power <= row.DisappearDragonPower
            && (row.OperateCount == 0 || GetTapCounts(row).GetValueOrDefault(row.ElementID) < row.OperateCount)
            && !(row.Type == TapType.Collect && Workers.IsAllNpcSleep());
    }

    /// <summary>
    /// HandleTapElement writes into the dictionary returned here, so it has to be the one in the
    /// save and not a copy.
    /// </summary>
    private static Dictionary<int, int> GetTapCounts(TapGuideCfg row)
    {
        var all = PlayerManager.GetInfo().ItemOperateGuideData;
        var here = WorldHelper.IsCampWorld() ? all.InCamp : WorldHelper.IsLevelWorld() ? all.InLevel : all.InActivity;
        return row.Type == TapType.Click ? here.ItemClickGuideData : here.ItemCollectGuideData;
    }

    private void OnUnloadWorld(UnloadWorldEvent evt) => _guideTapUICache.Clear();

    private void OnActiveElement(ActiveElementEvent evt)
    {
        var element = evt.Master;
        if (ConfigManager.TapGuide[element.ElementID] is not { } row || !element.IsAlive
            || ElementLayer.WhyKeep(element) is not null)
            return;
        // An element that is locked loses its own hint only. The closed hint stays in the list:
        // with a ShowLimit of 2, two hints opened and closed leave no room for a third here.
        if (!element.IsUnlocked)
            SceneHelper.CloseUI(FindHint(element, row));
        else if (IsShouldGuide(row) && (_guideTapUICache.GetValueOrDefault(row)?.Count ?? 0) < row.ShowLimit)
            ShowGuideTapUI(element, row);
    }

    private void OnClickElement(ClickElementEvent evt) => HandleTapElement(evt.Master.ElementID, TapType.Click);

    private void OnContractComplete(ContractCompleteEvent evt)
    {
        if (evt.Contract is { ContentType: WorkContentType.Collect, Applicant: ElementMainEntity element })
            HandleTapElement(element.ElementID, TapType.Collect);
    }

    /// <summary>
    /// Asks the layer and not the event, so sleeping and leaving can share it. While one worker is
    /// still awake the hints stay.
    /// </summary>
    private void OnWorkerGone(BaseEvent evt)
    {
        if (!Workers.IsAllNpcSleep())
            return;
        foreach (var (row, hints) in _guideTapUICache)
            if (row.Type == TapType.Collect)
                hints.ForEach(SceneHelper.CloseUI);
    }

    /// <summary>With the first worker there is somebody to send.</summary>
    private void OnWorkerCome(BaseEvent evt)
    {
        // Exactly one active worker means that the first has just come; with two or more there is
        // nothing new to offer.
        if (Workers.GetNpcList().Count(static npc => npc.GetTransform().ActiveSelf) != 1)
            return;
        foreach (var element in WorldManager.GetWorld()!.GetElementLayer().Matcher.All())
            if (ConfigManager.TapGuide[element.ElementID] is { Type: TapType.Collect } row && IsShouldGuide(row))
                ShowGuideTapUI(element, row);
    }

    /// <summary>
    /// Watches the upper bound only. Reaching AppearDragonPower opens nothing by itself; the hint
    /// waits for the next activation or first worker.
    /// </summary>
    private void OnPowerChanged(DragonPowerChangedEvent evt)
    {
        foreach (var (row, hints) in _guideTapUICache)
            if (HomeManager.GetDragonPower() > row.DisappearDragonPower)
                hints.ForEach(SceneHelper.CloseUI);
    }

    /// <summary>Only what the player was told about counts.</summary>
    private void HandleTapElement(int elementId, int tapType)
    {
        if (ConfigManager.TapGuide[elementId] is not { } row || row.Type != tapType
            || !_guideTapUICache.TryGetValue(row, out var hints))
            return;
        var counts = GetTapCounts(row);
        // Counted before the test, because IsShouldGuide reads the same tally. It can also turn
        // false through the power range or sleeping workers, and then the row goes before its
        // OperateCount is reached.
        counts[elementId] = counts.GetValueOrDefault(elementId) + 1;
        if (IsShouldGuide(row))
            return;
        hints.ForEach(SceneHelper.CloseUI);
        // Without its entry the row counts no more taps until ShowGuideTapUI adds it again.
        _guideTapUICache.Remove(row);
    }

    private void ShowGuideTapUI(ElementMainEntity element, TapGuideCfg row)
    {
        // One open hint for each element is enough; OnWorkerCome relies on this, as it goes over
        // elements that may have one.
        if (FindHint(element, row) is not null)
            return;
        var offset = new Vector3(WorldHelper.GetElementTapUiOffset(element), 0);
        if (SceneHelper.OpenUI<GuideTapUI>(element.GetTransform(), offset, row.Type) is not { } hint)
            return;
        // Reached only when a window did open, so a failed one neither uses up the limit nor lets
        // taps count.
        _guideTapUICache.TryAdd(row, []);
        _guideTapUICache[row].Add(hint);
    }

    /// <summary>
    /// A hint belongs to the element whose transform it was opened on, so the parent tells hints of
    /// the same row apart.
    /// </summary>
    private GuideTapUI? FindHint(ElementMainEntity element, TapGuideCfg row) => _guideTapUICache.GetValueOrDefault(row)
        ?.Find(hint => !hint.IsClosed && hint.UITransform.Parent == element.GetTransform());

    /// <summary>
    /// The Type of a table row is compared with these numbers, so they must stay in step with the
    /// table.
    /// </summary>
    public static class TapType
    {
        public const int Click = 1;
        public const int Collect = 2;
    }
}
