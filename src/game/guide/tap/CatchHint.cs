using OrvoGame.Player;
using OrvoGame.UI;
using OrvoGame.UI.Guide;
using OrvoGame.World.Floating;

namespace OrvoGame.Guide;

/// <summary>One of the things that drift by asks for a tap, until the player has caught any.</summary>
internal sealed class CatchHint
{
    /// <summary>Stands for all of them in the record of taps.</summary>
    private const int Parcel = Configure.Home.FLOATING_AD_ELEMENT_ID;

    private static readonly Vector3 AboveParachute = new(0, 1.9f, 0);

    private GuideTapUI? _hint;

    private static Dictionary<int, int> Taps => PlayerManager.GetInfo().ItemOperateGuideData.InLevel.ItemClickGuideData;

    public void Show(FloatingBaseEntity parcel)
    {
        if (!Taps.ContainsKey(Parcel) && _hint is not { IsClosed: false })
            _hint = SceneHelper.OpenUI<GuideTapUI>(
                parcel.GetTransform(), AboveParachute, ItemOperateGuideManager.TapType.Click);
    }

    public void Learn()
    {
        Taps.TryAdd(Parcel, 1);
        SceneHelper.CloseUI(_hint);
    }
}
