using OrvoFramework.Core.Log;
using OrvoFramework.Game;

namespace OrvoFramework.Helper;

/// <summary>Sprites in the world, and the way between the screen and the world.</summary>
public static class SpriteHelper
{
    /// <summary>When the sprite arrives.</summary>
    public static void ReplaceSprite(SpriteRenderer? master, AssetUri? uri)
    {
        if (master.Exists() && uri is not null)
            Load(uri, master, sprite => master.Sprite = sprite);
    }

    /// <summary>An object without a sprite ends the descent.</summary>
    public static void ChangeColor(SceneObject? parent, Color newColor, bool recursively)
    {
        if (!parent.Exists() || parent.Get<SpriteRenderer>() is not { } renderer)
            return;
        renderer.Color = newColor;
        if (!recursively)
            return;
        foreach (var child in parent)
            ChangeColor(child, newColor, true);
    }

    /// <summary>At the depth of the object.</summary>
    public static Vector3 ScreenPosToWorldPos(SceneObject master, Vector2 screenPos)
    {
        var camera = Host.Camera!;
        return camera.ScreenToWorld(new Vector3(screenPos, camera.WorldToScreen(master.Position).Z));
    }

    /// <summary>The local position at which the object sits under the screen point.</summary>
    public static Vector3 ScreenPosToLocalPos(SceneObject? master, Vector2 screenPos)
    {
        if (!master.Exists())
            return Vector3.Zero;
        var place = ScreenPosToWorldPos(master, screenPos);
        return master.Parent?.WorldToLocal(place) ?? place;
    }

    public static Vector2 WorldToScreenPos(Vector3 worldPos)
    {
        var place = Host.Camera!.WorldToScreen(worldPos);
        return new Vector2(place.X, place.Y);
    }

    public static Vector2 WorldToScreenPos(SceneObject? master) =>
        master.Exists() ? WorldToScreenPos(master.Position) : Vector2.Zero;

    internal static void Load(AssetUri uri, Component owner, Action<Sprite> show) =>
        AssetManager.CreateAssetAsync<Sprite>(uri, sprite =>
        {
            if (sprite is null)
                OLogger.OWarning("can't load {0}", uri);
            else if (owner.Exists())
                show(sprite);
        });
}
