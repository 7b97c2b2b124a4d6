/*
 * Runs three loading chains, for asset bundles, data tables and sound banks, each asking for its
 * next entry only after the last one has answered. Start resets the shared counters and sets the
 * chains off; Load takes one entry and, through GoOn, calls itself for the next. All three add to
 * one progress count, and the last chain to reach its end reports success. A failure sets a shared
 * flag that stops the others at their next step.
 */
using OrvoFramework.Core.Async.Task;
using OrvoFramework.Core.Log;
using OrvoFramework.Game;
using OrvoGame.Config;
using Resource;

namespace OrvoGame;

/// <summary>
/// Loads what the game expects to be there: bundles, tables and sound banks, three chains side by side under one
/// count. The first failure ends them all.
/// </summary>
/// <param name="progress">Told how many are done, and how many there are.</param>
/// <param name="finished">Told whether it failed; after a failure perhaps several times.</param>
public sealed class Preloader(Action<int, int> progress, Action<bool> finished)
{
    private static readonly string[] AssetList =
    [
        "material", "font", "atlas/atlas", "atlas/bg", "atlas/bg2",
        "atlas/element", "atlas/floor", "atlas/iap", "atlas/icon/icon", "atlas/level",
        "atlas/main", "atlas/popup", "atlas/text", "atlas/tile", "atlas/icon/chain",
        "atlas/icon/element", "atlas/icon/npc", "atlas/icon/other", "atlas/icon/talent", "map/map",
        "map/element", "map/fog", "map/stone", "ui/ui", "ui/guide",
        "ui/home/home", "ui/home/book", "ui/home/chain", "ui/home/dailycharge", "ui/home/dailychest",
        "ui/home/dailyreward", "ui/home/dailytask", "ui/home/facebook", "ui/home/mail", "ui/home/mission",
        "ui/home/piggybank", "ui/home/rate", "ui/common/common", "ui/common/reward", "ui/world",
        "ui/shop", "ui/level/level", "ui/level/levelsceneitems", "ui/ad", "ui/toast",
        "ui/iap/iap", "ui/iap/bundle", "ui/currency", "ui/sync", "ui/login",
        "ui/pass", ResDefine.Npc.NpcU1011.AssetPath, "sfx/guide", "sfx/world",
    ];

    private static readonly AssetUri[] StudioBanks =
    [
        ResDefine.Bank.EventBank, ResDefine.Bank.JingleBank, ResDefine.Bank.MChapterU1Bank,
        ResDefine.Bank.MChapterU2Bank, ResDefine.Bank.MYingdiBank, ResDefine.Bank.MasterBankBank,
        ResDefine.Bank.MasterBankStringsBank, ResDefine.Bank.UiBank,
    ];

    /// <summary>Seconds of a frame that loading may take, so that the picture keeps moving.</summary>
    private const float FrameShare = 0.008f;

    /// <summary>
    /// Must match the three lists handed to Load in Start, since every answered request adds one to
    /// _cur.
    /// </summary>
    private readonly int _max = AssetList.Length + ConfigManager.Tables.Length + StudioBanks.Length;
    private int _cur;
    /// <summary>
    /// Chains still running; success is reported when this reaches zero.
    /// </summary>
    private int _chains;
    private bool _isError;
    private int _frame;
    private double _frameStart;

    /// <summary>
    /// The counters are set before the first Load, because a request may answer at once. The 3 must
    /// equal the number of Load calls below, or success would come too early or not at all.
    /// </summary>
    public void Start()
    {
        _cur = 0;
        _chains = 3;
        _isError = false;
        // Also fetches the bundles that hold the tables and banks, which the other two chains read
        // from; these two are not counted in _max.
        AssetManager.Prefetch([.. AssetList, ResDefine.DataCfg.Bundle, ResDefine.Bank.Bundle]);
        Load("Asset", AssetList, AssetManager.PreloadedAsset);
        Load("Data", ConfigManager.Tables, DataManager.Load);
        Load("Bank", StudioBanks, LoadBank);
    }

    /// <summary>
    /// A bank that is missing and one that can't be read both count as a failure of the chain.
    /// </summary>
    private static void LoadBank(AssetUri uri, Action<bool> callback) =>
        AssetManager.CreateAssetAsync<RawData>(uri, bank => callback(bank is not null && ReadBank(bank)));

    private static bool ReadBank(RawData bank)
    {
        // Only these three kinds of exception become a failed load; any other passes on to the
        // caller.
        try
        {
            Host.Sound.Load(SoundBank.Read(bank));
            return true;
        }
        catch (Exception exception) when (exception is InvalidDataException or IOException or ArgumentException)
        {
            OLogger.OError(exception.Message);
            return false;
        }
    }

    private void Load<T>(string kind, T[] list, Action<T, Action<bool>> request, int index = 0)
    {
        // Standing before the success report below, this keeps finished(false) from following a
        // failure.
        if (_isError)
            return;
        progress(_cur, _max);
        // Progress has been told by now, so the last chain reports the full count before finished.
        // An empty list ends here straight away.
        if (index == list.Length)
        {
            OLogger.OInfo($"Preloaded {kind} Completed");
            if (--_chains == 0)
                finished(false);
            return;
        }
        OLogger.OInfo($"Preloaded {kind} : {list[index]}");
        request(list[index], isLoaded =>
        {
            // Counts the answer even when it is a failure. A request already under way when
            // another chain fails still lands here, and if it fails too, finished(true) is called
            // again.
            _cur++;
            if (isLoaded)
            {
                GoOn(() => Load(kind, list, request, index + 1));
                return;
            }
            OLogger.OError($"Preloaded {kind} [{list[index]}] Failed!");
            _isError = true;
            finished(true);
        });
    }

    /// <summary>At once, or in the next frame when this one has had its share.</summary>
    private void GoOn(Action step)
    {
        // The share is measured from the first step of each frame, and all three chains draw on
        // the same one.
        if (Host.Clock.Frame != _frame)
            (_frame, _frameStart) = (Host.Clock.Frame, Host.Clock.RealSeconds);
        // With 5 milliseconds used the next step runs now; with 9 it is handed to the main
        // thread's tasks. The step travels as the state argument, so the lambda can stay static.
        if (Host.Clock.RealSeconds - _frameStart < FrameShare)
            step();
        else
            TaskManager.AddMainThreadTask(static step => ((Action)step!)(), step);
    }
}
