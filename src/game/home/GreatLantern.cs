using OrvoFramework.Game;
using OrvoGame.Guide;
using OrvoGame.Helper;
using OrvoGame.Player;
using Resource;

namespace OrvoGame.Home;

/// <summary>The light that hangs over the mere from the end of the journey on.</summary>
public static class GreatLantern
{
    /// <summary>The step of its lesson that lights it.</summary>
    public const int LightingStep = 3;

    private static readonly Vector2 FlameHeight = new(0, 1.8f);

    public static Vector2 Flame => MatrixUtil.TileIndexToWorldPos(Configure.Home.GreatLanternPosition) + FlameHeight;

    public static bool IsBurning => Progress is GuideManager.GUIDE_FINISH_FLAG or > LightingStep;

    /// <summary>The last step begun, 0 for none.</summary>
    public static int Progress => PlayerManager.GetGuideData().GuideMap.GetValueOrDefault((int)Lesson.GreatLantern);

    public static SceneObject? Picture { get; private set; }

    /// <summary>For as long as the camp is open.</summary>
    public static void Hang(SceneObject water) => Picture = SfxManager.PlayParticleSfx(
        water, ResDefine.SfxHome.EffGreatLantern, isLoop: true, position: Flame - FlameHeight)?.GetTransform();
}
