/*
 * Paints one member of a chain by its unlock state and reports a tap as the member's index.
 * RefreshInfo binds the row to a place in the chain, switches on one of the panels Lock, New and
 * Unlock, and lets the matching Show method fill it. What a tap leads to is decided in
 * ChainDetailLayer.Reveal, so the row changes no game state itself.
 */
using OrvoFramework.Helper;
using OrvoGame.Config;
using OrvoGame.Config.Home;
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.Home.Book;
using OrvoGame.Home.Chain;
using OrvoGame.World;

namespace OrvoGame.UI.Home.Chain;

/// <summary>One member of a chain: unknown, new with gems to take, or known.</summary>
internal sealed class ChainDetailItem
{
    private readonly SceneObject _row;
    private int _index;
    private int _detailId;
    private int _reward;

    public ChainDetailItem(SceneObject row, Action<int> onTap)
    {
        _row = row;
        // Reads _index at the moment of the tap, so one handler serves the row for whichever
        // member it shows by then.
        row.Find("Content").AddButton(() => onTap(_index));
        row.Find("Content")!.GetOrAdd<MouseLight>().Answers = () => State == ChainUnlockState.New;
    }

    /// <summary>
    /// Asked anew at each read. The light's check above therefore follows an unlock even before the
    /// row is refreshed.
    /// </summary>
    private ChainUnlockState State => HomeManager.ChainSys.GetUnlockState(_detailId);

    private int Level => WorldHelper.GetElementOrNpcLevel(_detailId);

    /// <param name="isInLine">The rows before and after stand beside it, not above and below.</param>
    public void RefreshInfo(ChainDetailCfgLine chain, int index, bool isLast, bool isInLine)
    {
        (_index, _detailId, _reward) = (index, chain.DetailList![index], chain.Reward![index]);
        var state = State;
        var quality = (WorldQuality)WorldHelper.GetElementOrNpcQuality(_detailId);
        // Only the last member shown, and only from Legendary up, gets the special frame. That
        // frame has a quality label of its own, so the ordinary one is hidden for it.
        var isLastLegendary = isLast && quality >= WorldQuality.Legendary;
        _row.Name = $"ChainDetailItem{index}";
        // In one column the arrow leads on from this member to the next; side by side, FromImage
        // leads in from the one before and so asks about index - 1. If all of A, B and C can
        // merge, a column marks A and B, a line marks B and C.
        UIHelper.SetActive(_row, "ArrowImage", !isInLine && !isLast && BookSystem.CanMerge(_detailId));
        UIHelper.SetActive(
            _row, "FromImage", isInLine && index > 0 && BookSystem.CanMerge(chain.DetailList[index - 1]));
        UIHelper.SetActive(_row, "Content/Bg/IsLast", isLastLegendary);
        UIHelper.SetActive(_row, "Content/Bg/IsLast/Quality", state == ChainUnlockState.Unlock);
        UIHelper.SetActive(_row, "Content/Unlock/Quality", !isLastLegendary);
        UIHelper.SetActive(_row, "Content/Lock", state == ChainUnlockState.Lock);
        UIHelper.SetActive(_row, "Content/New", state == ChainUnlockState.New);
        UIHelper.SetActive(_row, "Content/Unlock", state == ChainUnlockState.Unlock);
        ShowQuality("Content/Bg/IsLast/Quality", quality);
        // The test for 0 must come first, as it keeps index - 1 from going below the array. A
        // locked member is next when it is the first or the one before it is unlocked.
        if (state == ChainUnlockState.Lock)
            ShowLock(isNext: index == 0 || HomeManager.ChainSys.IsUnlock(chain.DetailList[index - 1]));
        else if (state == ChainUnlockState.New)
            ShowNew();
        else
            ShowUnlock(quality);
    }

    private void ShowLock(bool isNext)
    {
        _row.SetSprite("Content/Bg/DetailBg", Configure.Home.ChainDetailBgLockUri);
        _row.ShowIcon("Content/Lock/IconImage", _detailId);
        UIHelper.SetActive(_row, "Content/Lock/ReadyUnlock", isNext);
        _row.SetText("Content/Lock/ReadyUnlock/Reward/NumText", $"{_reward}");
    }

    private void ShowNew()
    {
        _row.SetSprite("Content/Bg/DetailBg", Configure.Home.ChainDetailBgNewUri);
        _row.ShowIcon("Content/New/IconImage", _detailId);
        _row.SetText("Content/New/LevelText", RewardCell.FormatLevel(Level));
        _row.SetText("Content/New/Reward/NumText", $"{_reward}");
    }

    private void ShowUnlock(WorldQuality quality)
    {
        _row.SetSprite("Content/Bg/DetailBg", Configure.Home.ChainDetailBgNormalUri);
        _row.ShowIcon("Content/Unlock/IconImage", _detailId);
        _row.SetText("Content/Unlock/NameText", WorldHelper.GetElementOrNpcName(_detailId));
        _row.SetText("Content/Unlock/LevelText", RewardCell.FormatLevel(Level));
        ShowQuality("Content/Unlock/Quality", quality);
        // An id found in Npc gets two lines, light and stamina. Any other must exist in Element,
        // whose description is shown instead.
        _row.SetText("Content/Unlock/DescText", ConfigManager.Npc[_detailId] is { } npc
            ? $"{Lang.Get(TextId.LightOf, MiscHelper.FormatNumber(npc.DragonPower))}\n"
                + Lang.Get(TextId.StaminaOf, npc.Endurance)
            : Lang.Get(ConfigManager.Element[_detailId]!.DescribeID));
    }

    private void ShowQuality(string path, WorldQuality quality)
    {
        _row.SetText($"{path}/Text", WorldHelper.GetQualityName(quality));
        // The quality's number is the index into the colours, so a new quality needs an entry
        // there too.
        _row.Find(path)!.Get<Image>()!.Color = Configure.Home.QualityColors[(int)quality];
    }
}
