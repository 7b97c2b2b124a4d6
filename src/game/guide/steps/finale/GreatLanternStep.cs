using OrvoFramework.Core.Async.Timer;
using OrvoFramework.Core.BezierCurve;
using OrvoFramework.Game;
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.UI;
using OrvoGame.World;
using Resource;

namespace OrvoGame.Guide;

/// <summary>
/// Night falls over the camp. At the player's word a small light rises from everybody, and over the mere they become
/// one: the great lantern, which burns from then on.
/// </summary>
public sealed class GreatLanternStep(int talkId) : EveningStep("falls")
{
    private const float NightFall = 2.6f;
    private const float Flight = 1.5f;

    /// <summary>From the first light to the great one, as its music has it.</summary>
    private const float Gathering = 4.2f;

    /// <summary>From there to the end of its last chord, into which the evening's tune begins.</summary>
    private const float ChordEnd = 6.6f;

    private const float Wonder = 9;
    private const int Lights = 30;

    private const float NearScale = 0.56f;

    /// <summary>Who is farther away than this isn't seen.</summary>
    private const float Reach = 9;

    /// <summary>A part of the circle, so that no two come the same way.</summary>
    private const float Turn = 2.4f;

    private RayCastMaskUI? _blocker;

    public override bool MayStart => base.MayStart
        && !Curtain.IsSeen && UIManager.FindNotPermanentUi() is null;

    protected override void OnStart()
    {
        base.OnStart();
        OnEnd(() => Block(false));
        OnEnd(() => SfxManager.StopSfx(Night));
        Block(true);
        AudioManager.StopAllMusic();
        Look(NearScale, NightFall);
        After(NightFall, Ask);
    }

    /// <summary>Everybody about the mere gives one, and so do the plants. The isles send the rest.</summary>
    private static IEnumerable<Vector2> Sources()
    {
        var world = WorldManager.GetWorld()!;
        return world.GetNpcLayer().GetNpcList().Select(static npc => npc.Position)
            .Concat(world.GetElementLayer().Matcher.All(getLocked: false).Select(static thing => thing.Middle))
            .Where(static place => Vector2.Distance(place, GreatLantern.Flame) < Reach)
            .OrderBy(static place => Vector2.DistanceSquared(place, GreatLantern.Flame))
            .Concat(Enumerable.Range(0, Lights).Select(static i => GreatLantern.Flame + Reach * Around(i * Turn)))
            .Take(Lights);

        static Vector2 Around(float angle) => new(MathF.Cos(angle), MathF.Sin(angle));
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
        Speak(talkId, Gather);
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
        GreatLantern.Hang(WorldManager.GetWorld()!.GetMapLayer(WorldLayerType.Stone));
        OnEnd(LiftLantern());
        Play("pales");
        After(Wonder / 3, static () => Look(FarScale, Wonder / 2));
        for (var i = 0; i < 4; i++)
            After(Wonder * i / 5, Cheer);
        After(ChordEnd, static () => AudioManager.PlayMusic(Configure.Audio.Bg.LanternUri));
        After(Wonder, Finish);
    }

    private void After(float seconds, Action call) => OnEnd(TimerManager.AddTimer(seconds, call, 1).Stop);

    private void Block(bool isBlocked)
    {
        UIManager.CloseUI(_blocker);
        _blocker = isBlocked ? UIManager.OpenUI<RayCastMaskUI>() : null;
    }
}
