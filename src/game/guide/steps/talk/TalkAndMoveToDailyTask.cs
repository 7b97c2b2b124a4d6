/*
 * Runs a talk that, in the camp, turns the camera to the task boat.
 */
namespace OrvoGame.Guide;

public sealed class TalkAndMoveToDailyTask(int talkId) : TalkStep(talkId, TalkView.ShowTaskBoat);
