/*
 * Shows as many child pictures as the element has taps left. The constructor looks the children up
 * once, and ClickRemainCountChangedEvent redraws them, so whoever changes the taps must also send
 * that event.
 */
using OrvoGame.World.Element.Entity;

namespace OrvoGame.World.Element;

/// <summary>Shows a picture for each tap that it has left.</summary>
public sealed class ElementVariantEntity : ElementMainEntity
{
    private readonly SceneObject?[] _itemList = new SceneObject?[20];

    public ElementVariantEntity(
        string name, SceneObject trans, ElementLayer layer, ElementInfo info, WorldLocation location)
        : base(name, trans, layer, info, location)
    {
        for (var i = 0; i < _itemList.Length; i++)
            _itemList[i] = FindChild($"base/renderer/base{i + 1}");
        UpdateDisplay();
        _events.On<ClickRemainCountChangedEvent>(OnClickRemainCountChanged);
    }

    private void OnClickRemainCountChanged(ClickRemainCountChangedEvent evt)
    {
        if (evt.Entity == this)
            UpdateDisplay();
    }

    private void UpdateDisplay()
    {
        // A negative count leaves the pictures as they are.
        if (Info.ClickRemain < 0)
            return;
        // With 3 taps left base1 to base3 are shown and the others hidden; a count above 20 shows
        // them all.
        for (var i = 0; i < _itemList.Length; i++)
            _itemList[i]?.SetActive(i < Info.ClickRemain);
    }
}
