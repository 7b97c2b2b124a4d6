/*
 * Turns merges and completed missions into score for the piggy bank. Each handler looks up what
 * its event is worth and passes it to Feed, which checks that the bank is open and not full. Feed
 * then adds the score and sends PiggyBankFedEvent with the place it came from. PiggyBankSystem
 * owns this object and disposes of it.
 */
using OrvoFramework.Core.Event;
using OrvoGame.Data.Instruction;
using OrvoGame.Helper;
using OrvoGame.Player;
using OrvoGame.World;
using OrvoGame.World.Element;

namespace OrvoGame.Home.PiggyBank;

/// <summary>Feeds the piggy bank from merges and missions in the camp, also while its button is hidden.</summary>
internal sealed class PiggyBankFeeder : IDisposable
{
    private readonly PiggyBankSystem _bank;
    private readonly Subscriptions _events = new();

    public PiggyBankFeeder(PiggyBankSystem bank)
    {
        _bank = bank;
        _events.On<WorldMissionCompletedEvent>(OnMissionComplete);
        _events.On<MergeNpcEvent>(OnNpcMerge);
        _events.On<MergeElementEvent>(OnElementMerge);
    }

    public void Dispose() => _events.Dispose();

    private static bool IsOpen() => WorldHelper.IsCampWorld()
        && InstructionDataManager.Instance.GetCapacityState(InstructionActionType.OpenPiggyBank);

    private void OnElementMerge(MergeElementEvent evt)
    {
        // A merge worth nothing stops here and sends no event.
        if (Configure.PiggyBank.GetNpcMergeScore(evt.MergeResultList) is > 0 and var score)
            Feed(score, MatrixUtil.TileIndexToWorldPos(evt.BasePosition));
    }

    private void OnNpcMerge(MergeNpcEvent evt) =>
        Feed(Configure.PiggyBank.GetNpcMergeScore(evt.MergeResult), evt.MergeList[0].Position);

    /// <summary>
    /// The null position tells listeners to go by the mission index instead.
    /// </summary>
    private void OnMissionComplete(WorldMissionCompletedEvent evt) =>
        Feed(Configure.PiggyBank.GetTaskScore(evt.MissionID), null, evt.Index);

    private void Feed(int score, Vector2? mergePosition, int missionIndex = 0)
    {
        if (!IsOpen() || _bank.IsScoreMaxed())
            return;
        // The score goes in before the event, so listeners already read the new value from the
        // bank.
        _bank.AddScore(score);
        EventManager.SendGuarded(new PiggyBankFedEvent(mergePosition, missionIndex));
    }
}
