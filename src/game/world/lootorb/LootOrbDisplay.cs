/*
 * Steps an orb's picture through a list of item ids on a timer. Show takes a list and moves to the
 * next entry at once; Tick adds up time and does the same when the interval is over. Both go
 * through ShowNext, which swaps the sprite by way of Fit and restarts the pulse.
 */
using OrvoFramework.Core.Motion;
using OrvoFramework.Game;
using OrvoGame.Helper;

namespace OrvoGame.World.LootOrb;

/// <summary>The picture inside an orb: its things in turn. Blessing alone keeps the template's picture.</summary>
internal sealed class LootOrbDisplay
{
    private const float ItemChangeInterval = 6;

    /// <summary>The longer side of a picture, in world units.</summary>
    private const float PictureSize = 0.82f;

    private readonly SceneObject _element;
    private readonly SpriteRenderer _picture;
    private List<int> _sortItemList = [];
    private int _itemIndex = -1;
    private int _shownID = -1;
    private float _itemChangeTime;
    private BaseMotion? _pulse;

    public LootOrbDisplay(SceneObject element)
    {
        _element = element;
        _picture = element.Find("picture")!.Get<SpriteRenderer>()!;
        Fit(_picture.Sprite);
    }

    /// <summary>
    /// Needs at least one entry, because ShowNext reads index 0 even then. The index carries over
    /// from the previous list, so the cycle goes on instead of starting again.
    /// </summary>
    public void Show(List<int> sortItemList)
    {
        _sortItemList = sortItemList;
        ShowNext();
    }

    public void Tick(float deltaTime)
    {
        if (_sortItemList.Count < 2)
            return;
        _itemChangeTime += deltaTime;
        if (_itemChangeTime < ItemChangeInterval)
            return;
        _itemChangeTime = 0;
        ShowNext();
    }

    private void ShowNext()
    {
        _itemIndex = _itemIndex + 1 < _sortItemList.Count ? _itemIndex + 1 : 0;
        var id = _sortItemList[_itemIndex];
        if (id == _shownID)
        {
            // A repeated id would look like a stalled picture. Filling the timer lets the next
            // tick move on: in 5, 5, 8 the second 5 is passed over. A single entry never gets
            // there, as Tick returns first.
            _itemChangeTime = ItemChangeInterval;
            return;
        }
        if (WorldHelper.GetElementOrNpcIconUri(id) is not { } icon)
            return;
        _shownID = id;
        Fit(AssetManager.CreateAssetSync<Sprite>(icon));
        MotionManager.Abandon(_pulse);
        _pulse = MotionManager.ExecuteMotion(
            _element,
            MotionHelper.Sequence()
                .SetScale(Vector2.One)
                .Scale(0.1f, new Vector3(1.15f), false)
                .Scale(0.13f, new Vector3(0.96f), false)
                .Scale(0.17f, new Vector3(1.02f), false)
                .Scale(0.17f, Vector3.One, false)
                .Flush());
    }

    /// <summary>Icons differ in size and anchor; each fills the middle of the bubble.</summary>
    private void Fit(Sprite? sprite)
    {
        if (sprite is null)
            return;
        var size = sprite.Content.Size / Sprite.UnitsPerWorldUnit;
        // The offset from the sprite's anchor to the middle of its content; moving the picture
        // back by it, scaled, centres the content.
        var middle = (sprite.Content.Min - sprite.Anchor) / Sprite.UnitsPerWorldUnit + size / 2;
        // Content of 2 by 1 units gets the scale 0.41 and shows as 0.82 by 0.41.
        var scale = PictureSize / Math.Max(size.X, size.Y);
        _picture.Sprite = sprite;
        _picture.Object.LocalScale = new Vector3(scale);
        _picture.Object.LocalPosition = new Vector3(-middle * scale, 0);
    }
}
