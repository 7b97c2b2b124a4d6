/*
 * Keeps the piggy bank's button up to date and plays the flight of points into it. Changes of
 * visibility, score and time all lead to UpdateProgress, which redraws the button from the bank's
 * state and does nothing while it is hidden. PiggyBankFedEvent goes its own way through OnFed and
 * plays only effects, without touching the count.
 */
using OrvoFramework.Core.BezierCurve;
using OrvoFramework.Core.Motion;
using OrvoFramework.Game;
using OrvoFramework.Helper;
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.Home.PiggyBank;
using OrvoGame.Player;
using OrvoGame.UI.Home.Mission;
using OrvoGame.UI.Home.PiggyBank;
using Resource;

namespace OrvoGame.UI;

/// <summary>The piggy bank's button: shows how full it is, and what flies into it.</summary>
public sealed class NavigationPiggyBankNode : NavigationNormalNode
{
    private const float FlyTime = 0.8f;

    private readonly PiggyBankSystem _bank = HomeManager.PiggyBankSys;

    public NavigationPiggyBankNode(SceneObject master)
        : base(master, Open)
    {
        // Redrawn on the change itself, because updates are skipped while the button is hidden and
        // its content may be old when it comes back.
        ShowWhen(HomeManager.IsPiggyBankShow, changed: _ => UpdateProgress()).On<InstructionEvent>();
        Add(new NavigationSpecialChecker(UpdateProgress))
            .On<PiggyBankScoreChangeEvent>().On<PiggyBankTimeChangeEvent>();
        Handlers.On<PiggyBankFedEvent>(OnFed);
    }

    private static void Open()
    {
        Analyzer.DlgPiggyBank.ShowFrom(HomeManager.PiggyBankSys.GetBankID(), "click");
        UIQueueHelper.Enqueue<PiggyBankUI>();
    }

    private void OnFed(PiggyBankFedEvent evt)
    {
        if (!Master.IsActive)
            return;
        // Taken from the merge if there was one, else from the mission's cell if that window has
        // it, else zero.
        var worldPos = evt.MergePosition
            ?? UIManager.FindUI<MissionUI>()?.FindChild($"Mission/Mission{evt.MissionIndex}")?.Position.AsVector2()
            ?? Vector2.Zero;
        var start = UIHelper.WorldPosToCanvasPos(Master, new Vector3(worldPos, 0));
        var curve = BezierCurveFactory.CreateBezierCurve(
            start, start + MathHelper.RandVec2(100), Vector2.Zero, BezierCurveModulateMode.In);
        MiscHelper.PlayFlyItem(
            SfxManager.PlayParticleSfx(Master, ResDefine.SfxHome.EffPointPiggy, isLoop: true), curve, FlyTime, Wobble);
    }

    private void Wobble() => MotionManager.ExecuteMotion(Master, MotionHelper.Sequence()
        .Rotate(0.05f, 8).Rotate(0.09f, -8).Rotate(0.07f, 6).Rotate(0.06f, -4).Rotate(0.03f, 0).Flush());

    private void UpdateProgress()
    {
        if (!Master.ActiveSelf)
            return;
        var score = _bank.GetScore();
        Master.SetSprite(_bank.GetIcon());
        UIHelper.SetActive(Master, "CountDownText", _bank.GetCountDown() > 0);
        Master.SetCountdown("CountDownText", _bank.GetCountDown());
        Master.SetText(
            "CountText", _bank.IsScoreMaxed() ? Lang.Get(TextId.PiggyBankMaxed) : score > 0 ? $"{score}" : "");

        var effects = Configure.Effect.Home.PiggyBankUris;
        // Index 0 is kept for an empty bank, and stages are moved up by one and held at the last
        // effect: with 4 effects, stage 1 gives 2 and stage 5 gives 3.
        ShowEffect(effects[score == 0 ? 0 : Math.Min(_bank.GetCurrentStage() + 1, effects.Length - 1)]);
    }
}
