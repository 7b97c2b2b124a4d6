using OrvoFramework;
using OrvoFramework.Game;
using OrvoFramework.Helper;
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.UI;
using OrvoGame.World;
using OrvoGame.World.Map;
using Resource;

namespace OrvoGame.Guide;

/// <summary>A part of the last evening: it is dark in the camp, and only lights and whoever speaks are seen.</summary>
/// <param name="night">The clip with which the night begins.</param>
public abstract class EveningStep(string night) : GuideStep
{
    protected const float FarScale = 0.4f;

    private const float HudFade = 0.6f;

    /// <summary>How much the great lantern is lifted, to hang before the night.</summary>
    private const int AboveNight = 60;

    public override bool TakesScreen => true;

    public override bool MayStart => base.MayStart && WorldHelper.IsCampWorld();

    protected static SceneObject Sky => WorldManager.GetWorld()!.GetMapLayer(WorldLayerType.Floating);

    protected ParticleSfx? Night { get; private set; }

    protected override void OnStart()
    {
        Listen<PreUnloadWorldEvent>(_ => Dispose());
        HideHud();
        Night = SfxManager.PlayParticleSfx(Sky, ResDefine.SfxHome.EffNight, isLoop: true, position: GreatLantern.Flame);
        Play(night);
    }

    protected void Play(string clip) => Night?.GetTransform().Get<ClipPlayer>()?.Play(clip);

    /// <param name="scale">Small shows much. The flame stays where a talk leaves room.</param>
    protected static void Look(float scale, float time) => WorldManager.GetMap().MoveTo(
        new Vector3(GreatLantern.Flame - new Vector2(0, 1.35f / scale), 0), CameraDefine.ScaleToSize(scale), time);

    protected void Speak(int talkId, Action then)
    {
        var talk = UIManager.OpenUI<TalkUI>(talkId, then, null, false);
        OnEnd(() => UIManager.CloseUI(talk));
    }

    /// <summary>Returns what hangs it back.</summary>
    protected static Action LiftLantern()
    {
        var lantern = GreatLantern.Picture;
        EngineHelper.AddSortingOrder(lantern, AboveNight);
        return () => EngineHelper.AddSortingOrder(lantern, -AboveNight);
    }

    private void HideHud()
    {
        foreach (var hud in (SceneObject?[])
            [Host.Scene.FindActive(OrvoConfigure.CanvasNormalName), UIManager.FindUI<CurrencyUI>()?.UITransform])
        {
            hud?.GetOrAdd<CanvasGroup>();
            Fade(hud, 0);
            OnEnd(() => Fade(hud, 1));
        }

        MapSigns.Current?.AreHidden = true;
        OnEnd(static () => MapSigns.Current?.AreHidden = false);

        static void Fade(SceneObject? hud, float alpha)
        {
            if (hud.Exists())
                Tween.On(hud).Fade(alpha, HudFade);
        }
    }
}
