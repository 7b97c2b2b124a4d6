/*
 * Runs a building's upgrade from collecting things to putting its successor on the map. Handed-in
 * counts live in Info, which is the object in the element's record, and missing counts, progress
 * and skip price are worked out from it on demand. Mend collects everything and calls
 * BeginUpgrade, which plays an effect and lets Upgrade charge the price and swap the building.
 * Ruins show their wishes from the start and open a queued dialog, while others toggle an entry
 * panel that closes when the focus goes elsewhere.
 */
using OrvoFramework.Game;
using OrvoGame.Config;
using OrvoGame.Config.World;
using OrvoGame.Helper;
using OrvoGame.Level;
using OrvoGame.Player;
using OrvoGame.Player.Currency;
using OrvoGame.UI;
using OrvoGame.UI.World;
using OrvoGame.World.Element;
using OrvoGame.World.Element.Entity;

namespace OrvoGame.World.Build.Item;

/// <summary>A building that grows into the next one when it is given things and a price, or gems for both.</summary>
public sealed class BuildUpgradeItem : BuildBaseItem
{
    private static readonly Vector2 WishesOverRoof = new(0.15f, 0.55f);

    private ParticleSfx? _beginSfx;
    private WorldElementUpEntryUI? _upEntryUi;
    private WorldMendEntryUI? _wishes;
    /// <summary>
    /// True from BeginUpgrade until Upgrade runs; meanwhile no second upgrade starts and no panel
    /// or dialog opens.
    /// </summary>
    private bool _isUpgrade;

    public BuildUpgradeItem(ElementBuildEntity entity, ElementInfo info)
        : base(entity)
    {
        // Shared with the element's record, not copied, so counts added here are in the record at
        // once.
        Info = info.UpgradeInfo;
        Row = ConfigManager.ElementUp[Param]!;
        Needs = UpgradeNeed.Of(Row);
    }

    public BuildUpgradeInfo Info { get; }

    public ElementUpCfg Row { get; }

    public UpgradeNeed[] Needs { get; }

    public int ElementID => GetBuild().ElementID;

    /// <summary>With the greater ones of its chain that only an older save was asked for.</summary>
    public int GetHadTargetCount(int elementId) => Info.UpGradeResource.Sum(given =>
        given.Key == elementId || (IsGreater(given.Key, elementId) && !IsNeeded(given.Key)) ? given.Value : 0);

    /// <summary>
    /// Never negative: with 5 needed and 7 given, as an older save can have, it is 0.
    /// </summary>
    public int GetMissingCount(UpgradeNeed need) => Math.Max(need.Count - GetHadTargetCount(need.ElementID), 0);

    /// <summary>How many are neither handed in nor anywhere on the map.</summary>
    public int GetAbsentCount(UpgradeNeed need) =>
        Math.Max(GetMissingCount(need) - GetTargetList(need.ElementID).Count, 0);

    /// <summary>
    /// Looks at the map as well as at what was given, whereas HasAllNeeds counts only what was
    /// given.
    /// </summary>
    public bool CanMend => Array.TrueForAll(Needs, need => GetAbsentCount(need) == 0);

    public bool HasAllNeeds() => Array.TrueForAll(Needs, need => GetMissingCount(need) == 0);

    public Dictionary<int, string> GetProgress() => Needs.ToDictionary(
        static need => need.ElementID, need => $"{GetHadTargetCount(need.ElementID)}/{need.Count}");

    /// <summary>
    /// Each thing handed in lowers the price: a base of 10 with two missing at 3 gems each makes
    /// 16.
    /// </summary>
    public int GetCurrentSkipCost() => Row.BaseSkipCost + Needs.Sum(need => GetMissingCount(need) * need.Price);

    public (CurrencyType Currency, int Amount) GetPrice(bool isSkip) =>
        isSkip ? (CurrencyType.Gem, GetCurrentSkipCost()) : (Row.CurType, Row.Cost);

    /// <summary>Those on the map that could be handed in; what is in the hand or flies into a merge is not.</summary>
    public List<ElementMainEntity> GetTargetList(int elementId) =>
        GetBuild().GetLayer().Matcher.WithID(elementId, false).FindAll(static element => element.IsAttachLayer);

    /// <summary>Takes what is missing off the map, the nearest first, as far as it is there, and tells how many.</summary>
    public int CollectTargetElement(UpgradeNeed need)
    {
        var targets = GetTargetList(need.ElementID);
        if (!IsAlive || targets.Count == 0)
            return 0;
        // With 5 needed, 2 given and 4 on the map, it takes 3 and leaves one lying.
        var count = Math.Min(GetMissingCount(need), targets.Count);
        Info.UpGradeResource[need.ElementID] = Info.UpGradeResource.GetValueOrDefault(need.ElementID) + count;
        foreach (var element in targets.OrderBy(thing => Vector2.Distance(thing.Middle, GetBuild().Middle)).Take(count))
            element.PopSelf();
        Analyzer.DlgElementUpdate.ClickGive(ElementID, need.ElementID, count, need.Count);
        return count;
    }

    public void SwitchUIDisplay()
    {
        if (Row.IsRuin)
            OfferMending();
        else if (_upEntryUi is not null)
            CloseEntry();
        else if (!_isUpgrade)
            _upEntryUi = SceneHelper.OpenUI<WorldElementUpEntryUI>(
                GetBuild(), WorldHelper.GetElementEntryUIOffset(GetBuild()), this);
    }

    /// <summary>Takes all that it asks for; nothing happens while something is absent.</summary>
    public void Mend()
    {
        if (_isUpgrade || !CanMend)
            return;
        foreach (var need in Needs)
            CollectTargetElement(need);
        // CanMend has just held, so the loop above has covered the needs; BeginUpgrade itself does
        // not check them.
        BeginUpgrade(isSkip: false);
    }

    /// <summary>The price is paid when the building's effect has played.</summary>
    public void BeginUpgrade(bool isSkip)
    {
        if (!IsAlive || _isUpgrade)
            return;
        CloseEntry();
        GetBuild().GetLayer().SetFocusElement(null);
        // Set before the effect starts, so that another call during the effect returns early.
        _isUpgrade = true;
        _beginSfx = PlayEffect(GetBuild(), Row.EffectID1, () => Upgrade(isSkip));
        // Without an effect there is no callback to wait for, so the upgrade happens at once.
        if (_beginSfx is null)
            Upgrade(isSkip);
    }

    /// <summary>
    /// The container finds saved records by tile, so the record has to follow the building.
    /// </summary>
    public override void SetPosition(Vector2Int position) => Info.Position = position;

    public override void OnPushBuild(bool isNew)
    {
        // The offset grows with the building's height in tiles: at size 2 the wishes sit 0.3 to
        // the right of the middle offset and 1.1 above it.
        if (Row.IsRuin)
            _wishes = SceneHelper.OpenUI<WorldMendEntryUI>(
                GetBuild(), new Vector3(GetBuild().MiddleOffset + WishesOverRoof * GetBuild().Location.Size.Y, 0), this);
        else
            _events.On<ElementFocusEvent>(OnFocusChanged);
    }

    public override void Dispose()
    {
        SfxManager.StopSfx(_beginSfx);
        CloseEntry();
        base.Dispose();
    }

    /// <summary>
    /// Level 3 of a chain is greater than level 2 of the same chain. Unknown ids, and things whose
    /// ChainID is not above 0, compare as false.
    /// </summary>
    private static bool IsGreater(int id, int other) => ConfigManager.Element[id] is { ChainID: > 0 } thing
        && ConfigManager.Element[other] is { } less && thing.ChainID == less.ChainID && thing.Level > less.Level;

    private static ParticleSfx? PlayEffect(ElementMainEntity element, int effectID, Action? finished = null) =>
        SfxManager.PlayParticleSfx(element, ConfigManager.Effect[effectID]?.Uri, finished: finished);

    /// <summary>A second tap on the building only lets go of it, as a tap elsewhere does.</summary>
    private void OnFocusChanged(ElementFocusEvent evt)
    {
        if (evt.Master != GetBuild())
            CloseEntry();
    }

    private void CloseEntry()
    {
        // Both fields are cleared afterwards, because SwitchUIDisplay takes a non-null entry for
        // an open one.
        UIManager.CloseUI(_upEntryUi);
        UIManager.CloseUI(_wishes);
        (_upEntryUi, _wishes) = (null, null);
    }

    private void OfferMending()
    {
        if (!_isUpgrade)
            UIQueueHelper.Enqueue<WorldMendUI>(this);
    }

    private void Upgrade(bool isSkip)
    {
        _beginSfx = null;
        // Cleared before paying, so that after a failed payment the player can try again; what was
        // handed in stays recorded.
        _isUpgrade = false;
        // Worked out only now, so a skip costs what is missing at the end of the effect, not at
        // its start.
        var (currency, amount) = GetPrice(isSkip);
        if (!PlayerManager.CostCurrency(currency, amount))
        {
            MiscHelper.ShowCurrencyNotEnoughToast(currency);
            return;
        }
        var old = GetBuild();
        // Layer, tile and middle are read before the building is popped, as the successor, spare
        // things and reward are placed by them.
        var (layer, tile) = (old.GetLayer(), old.Location.Position);
        var middle = old.Middle;
        // Goes first to free its tiles, since the successor takes the nearest free place.
        old.PopSelf();
        var next = layer.PushElement(Row.NextID, tile, true, true);
        // If 5 were given and the row now asks for 3, the 2 spare ones fly out of the old middle,
        // or go into an orb without room.
        foreach (var need in Needs) // an older save may have been asked for more
            if (GetHadTargetCount(need.ElementID) - need.Count is > 0 and var spare)
                layer.PushElementList(need.ElementID, spare, tile, false, true, middle);
        // The id decides the kind of reward; one that is neither element nor npc gives nothing.
        if (WorldHelper.IsElement(Row.RewardID))
            StarGifts.GiveForMend(layer.GetWorld(), Row.RewardID, Row.RewardCount, tile, middle);
        else if (WorldHelper.IsNpc(Row.RewardID))
            layer.GetWorld().GetNpcLayer().PushNpcList(Row.RewardID, Row.RewardCount, middle, true);
        ReportPrice(currency, amount);
        Analyzer.CoreEntity.UpdateGain(Row.RewardID, Row.RewardCount, ElementID);
        // The successor is null when it found no room on the map, and then there is nothing to
        // animate.
        if (next is not null && PlayEffect(next, Row.EffectID2) is not null)
            next.Actor.Popup();
    }

    private void ReportPrice(CurrencyType currency, int amount)
    {
        // Whatever is neither wood nor coin is reported as gems.
        if (currency == CurrencyType.Wood)
            Analyzer.ActWoodCost.UpdateElement(amount, ElementID);
        else if (currency == CurrencyType.Coin)
            Analyzer.ActCoinCost.UpdateElement(amount, ElementID);
        else
            Analyzer.ActGemCost.UpdateElement(amount, ElementID);
    }

    private bool IsNeeded(int id) => Array.Exists(Needs, need => need.ElementID == id);
}
