using OrvoFramework.Helper;
using OrvoGame.Helper;
using OrvoGame.World.Stone;

namespace OrvoGame.World.Element;

/// <summary>
/// A heart on what is at home, and the thought of its ground on what longs for it. Luggage and the like always show it
/// on isles of mixed ground; chains, of which there are many, and all in the camp only while chosen or held.
/// </summary>
internal sealed class HomeSign(ElementMainEntity master)
{
    private SpriteRenderer? _sign;

    /// <param name="tile">Where it lies, or would if it were dropped.</param>
    public void Refresh(Vector2Int tile, bool isAsked)
    {
        var ground = master.GetWorld().GetStoneLayer();
        var home = master.Fission?.Home ?? StoneKind.None;
        var isShown = home != StoneKind.None && ground.HasStoneKind(home) && ground.IsMixed
            && (isAsked || (master.Cfg.ChainID == 0 && !WorldHelper.IsCampWorld()));
        if (!isShown && _sign is null)
            return;
        _sign ??= master.GetComponent<SpriteRenderer>("base/renderer/home");
        _sign?.Object.SetActive(isShown);
        if (isShown && _sign is not null)
            SpriteHelper.ReplaceSprite(_sign, ground.GetStoneKind(tile) == home
                ? Configure.World.AtHomeUri
                : Configure.World.LongingUris[home]);
    }
}
