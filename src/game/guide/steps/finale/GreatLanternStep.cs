using OrvoFramework;
using OrvoFramework.Core.Async.Timer;
using OrvoFramework.Core.BezierCurve;
using OrvoFramework.Game;
using OrvoFramework.Helper;
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.UI;
using OrvoGame.World;
using OrvoGame.World.Map;
using Resource;

namespace OrvoGame.Guide;

/// <summary>
/// Night falls over the camp. At the player's word a small light rises from everybody, and over the mere they become
/// one: the great lantern, which burns from then on.
/// </summary>
public sealed class GreatLanternStep(int talkId) : GuideStep
{
    private const float HudFade = 0.6f;
    private const float NightFall = 2.6f;
    private const float Flight = 1.5f;

    /// <summary>From the first light to the great one, as its music has it.</summary>
    private const float Gathering = 4.2f;

    private const float Wonder = 9;
    private const int Lights = 30;

    private const float NearScale = 0.56f;
    private const float FarScale = 0.4f;

    /// <summary>How much the lantern is lifted, to hang before the night.</summary>
    private const int AboveNight = 60;

    /// <summary>Where the talk leaves room.</summary>
    private static readonly Vector2 AboveTalk = new(0, -2.4f);

    private RayCastMaskUI? _blocker;
    private ParticleSfx? _night;

    public override bool TakesScreen => true;

    public override bool MayStart => base.MayStart && WorldHelper.IsCampWorld()
        && UIManager.IsClosed<LoaderUI>() && UIManager.IsClosed<ReadyUI>()
        && UIManager.FindNotPermanentUi() is null;

    private static SceneObject Sky => WorldManager.GetWorld()!.GetMapLayer(WorldLayerType.Floating);

    protected override void OnStart()
    {
        Listen<PreUnloadWorldEvent>(_ => Dispose());
        OnEnd(() => Block(false));
        OnEnd(() => SfxManager.StopSfx(_night));
        Block(true);
        HideHud();
        AudioManager.StopAllMusic();
        _night = SfxManager.PlayParticleSfx(Sky, ResDefine.SfxHome.EffNight, isLoop: true, position: GreatLantern.Flame);
        Look(GreatLantern.Flame + AboveTalk, NearScale, NightFall);
        After(NightFall, Ask);
    }

    private static void Look(Vector2 place, float scale, float time) =>
        WorldManager.GetMap().MoveTo(new Vector3(place, 0), CameraDefine.ScaleToSize(scale), time);

    /// <summary>Everybody about the mere gives one, and so do the plants.</summary>
    private static IEnumerable<Vector2> Sources()
    {
        var world = WorldManager.GetWorld()!;
        return world.GetNpcLayer().GetNpcList().Select(static npc => npc.Position)
            .Concat(world.GetElementLayer().Matcher.All(getLocked: false).Select(static thing => thing.Middle))
            .OrderBy(static place => Vector2.DistanceSquared(place, GreatLantern.Flame))
            .Take(Lights);
    }

    private static void Rise(Vector2 from)
    {
        var light = AssetManager.CreateTemplateSync(ResDefine.SfxHome.EffSmallLight);
        light?.SetParent(Sky);
        var bend = new Vector2((from.X + GreatLantern.Flame.X) / 2, Math.Max(from.Y, GreatLantern.Flame.Y) + 3);
        var way = BezierCurveFactory.CreateBezierCurve(from, bend, GreatLantern.Flame, BezierCurveModulateMode.In);
        MiscHelper.PlayFlyItem(light, way, Flight, null);
    }

    private static void Cheer()
    {
        foreach (var npc in WorldManager.GetWorld()!.GetNpcLayer().GetNpcList())
            npc.Actor.Cheer();
    }

    private void Ask()
    {
        Block(false);
        var talk = UIManager.OpenUI<TalkUI>(talkId, (Action)Gather);
        OnEnd(() => UIManager.CloseUI(talk));
    }

    private void Gather()
    {
        Block(true);
        AudioManager.PlaySound(Configure.Audio.Home.LanternIsLit);
        SfxManager.PlayParticleSfx(Sky, ResDefine.SfxHome.EffLightsGather, position: GreatLantern.Flame);
        foreach (var (i, place) in Sources().Index())
            After((Gathering - Flight) * i / Lights, () => Rise(place));
        After(Gathering, Light);
    }

    private void Light()
    {
        SfxManager.PlayParticleSfx(Sky, ResDefine.SfxHome.EffLanternLit, position: GreatLantern.Flame);
        var lantern = GreatLantern.Hang(WorldManager.GetWorld()!.GetMapLayer(WorldLayerType.Stone))?.GetTransform();
        EngineHelper.AddSortingOrder(lantern, AboveNight);
        OnEnd(() => EngineHelper.AddSortingOrder(lantern, -AboveNight));
        _night?.GetTransform().Get<ClipPlayer>()?.Play("lifts");
        After(Wonder / 3, static () => Look(GreatLantern.Flame, FarScale, Wonder / 2));
        for (var i = 0; i < 4; i++)
            After(Wonder * i / 5, Cheer);
        After(Wonder / 2, static () => AudioManager.PlayMusic(Configure.Audio.Bg.LanternUri));
        After(Wonder, Finish);
    }

    private void After(float seconds, Action call) => OnEnd(TimerManager.AddTimer(seconds, call, 1).Stop);

    private void Block(bool isBlocked)
    {
        UIManager.CloseUI(_blocker);
        _blocker = isBlocked ? UIManager.OpenUI<RayCastMaskUI>() : null;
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

        static void Fade(SceneObject? hud, float alpha)
        {
            if (hud.Exists())
                Tween.On(hud).Fade(alpha, HudFade);
        }
    }
}
