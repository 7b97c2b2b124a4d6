/*
 * Drives the renderers and the collider of one element on the orders of ElementActor. The
 * highlight serves two ends: a colour that tells what can be done with the element, and a soft
 * shine for twins that comes back when the former is turned off. The framed size and the request
 * for a looping effect are remembered, so that asking for the same again does nothing.
 */
using OrvoFramework.Game;
using OrvoFramework.Helper;
using OrvoGame.Config;
using OrvoGame.Config.World;
using OrvoGame.Helper;

namespace OrvoGame.World.Element;

/// <summary>What stands still about an element: its colours, the frame under it and the effect around it.</summary>
internal sealed class ElementLook
{
    private static readonly Color Refused = new(1, 0, 0);
    private static readonly Color Unmergeable = Color.Black.WithAlpha(0.4f);
    private static readonly Color Twin = new(1, 0.88f, 0.35f);

    /// <summary>Seen around the widest pictures.</summary>
    private static readonly Vector3 TwinSize = new(1.22f, 1.22f, 1);

    private readonly ElementMainEntity _master;
    private readonly SpriteRenderer _renderer;
    private readonly SpriteRenderer _highlight;
    private readonly PolygonCollider _collider;
    private bool _wantsLoopSfx;
    private bool _isTwin;
    private Vector2Int _framed;

    public ElementLook(ElementMainEntity master)
    {
        _master = master;
        _framed = master.Location.Size;
        _renderer = master.GetComponent<SpriteRenderer>("base/renderer")!;
        _highlight = master.GetComponent<SpriteRenderer>("highlight")!;
        _collider = master.GetComponent<PolygonCollider>()!;
        _highlight.Object.Depth = 1.2f;
        // Reads the master's state whenever it is asked, not just once here.
        _collider.IsWanted = () => master.IsUseful || master.IsPointedAt;
    }

    public SceneObject Picture => _renderer.Object;

    /// <summary>Of the picture and all that is about it.</summary>
    public void SetSortingOrder(int order) =>
        EngineHelper.AddSortingOrder(Picture, order - _renderer.SortingOrder);

    public void EnableCollider(bool enabled) => _collider.Enabled = enabled;

    /// <summary>In the colours of the dead land under it.</summary>
    public void SetAsleep(bool isAsleep)
    {
        var tint = isAsleep ? WorldHelper.GetWorldLocationAttachColor(_master.Location) : Color.White;
        MiscHelper.EnableHSV(_renderer, isAsleep, tint);
        foreach (var child in Picture)
            MiscHelper.EnableHSV(child.Get<SpriteRenderer>(), isAsleep, tint);
    }

    /// <summary>Shines softly whenever it isn't highlighted, for the player holds or has chosen one like it.</summary>
    public void MarkAsTwin(bool isTwin)
    {
        if (_isTwin == isTwin)
            return; // it may be highlighted
        // Must be set before the call to Highlight, which reads it to choose between shining and
        // hiding.
        _isTwin = isTwin;
        Highlight(false, false);
    }

    public void Highlight(bool enabled, bool isMerge)
    {
        var isShining = !enabled && _isTwin && !_master.IsMerging;
        _highlight.Object.SetActive(enabled || isShining);
        if (!enabled && !isShining)
            return;
        _master.SetActive("highlight/pin", enabled && _master.IsUnlocked);
        _highlight.Object.LocalScale = isShining ? TwinSize : Vector3.One;
        // The first match wins, so a merge is white even on a locked element. Otherwise an
        // unlocked one that lacks Moved gets the pin colour, and one with Moved but not Merge gets
        // black at 0.4 alpha.
        _highlight.Color = isShining ? Twin
            : isMerge ? Color.White
            : !_master.IsUnlocked ? Refused
            : !_master.IsState(ElementState.Moved) ? Configure.World.ElementPinColor
            : _master.IsState(ElementState.Merge) ? Color.White
            : Unmergeable;
    }

    /// <summary>Shows how many tiles would be taken from its own on.</summary>
    public void Frame(Vector2Int size)
    {
        if (size == _framed || size == Vector2Int.Zero)
            return;
        // The frame is shifted by the difference between the two sizes, so _framed must match what
        // is shown now, or it would end up beside its tiles.
        ElementShape.Frame(_master.GetTransform(), _framed, size);
        _framed = size;
    }

    public void PlayLoopSfx(bool isUnlock)
    {
        // Glinting effects are left to Glints. A refusal leaves the flag unset, so a locked
        // element whose effect lacks ShowInDead can ask again with isUnlock true.
        if (_wantsLoopSfx || ConfigManager.Effect[_master.Cfg.EffectID] is not { IsGlint: false } effect
            || !(isUnlock || effect.ShowInDead))
            return;
        _wantsLoopSfx = true;
        if (effect.Type == 1)
            SfxManager.PlayParticleSfxAsync(Picture, effect.Uri, _ => MakeRoomFor(effect), isLoop: true);
        else
            SfxManager.PlaySkeletonSfxAsync(Picture, effect.Uri, _ => MakeRoomFor(effect), isLoop: true);
    }

    private void MakeRoomFor(EffectCfgLine effect)
    {
        // Only the sprite goes; the object is still carried and scaled.
        if (effect.HideMaster)
            _renderer.Sprite = null;
    }
}
