using OrvoGame.Config;
using OrvoGame.Config.World;
using OrvoGame.World;
using OrvoGame.World.Element;
using OrvoGame.World.Mission;

namespace Tolvan.Play.Habits;

/// <summary>Something that the wind carries over the map.</summary>
internal sealed class Parachute(SceneObject item)
{
    /// <summary>What drifts far out isn't worth the chase.</summary>
    private const int Chase = 6;

    public SceneObject Body => item.Find("element")!;

    /// <summary>On the ground, where a tap drops what it carries.</summary>
    public Vector2 Shadow => item.Position.AsVector2();

    public bool IsGone => !item.Exists();

    public static List<Parachute> InReach(Glance map)
    {
        var found = new List<Parachute>();
        foreach (var item in map.World.GetMapLayer(WorldLayerType.Floating))
        {
            var below = map.World.GetTileIndexWithWorldPos(item.Position.AsVector2());
            if (item.Name == "Floating" && map.Land.Any(tile => Vector2.Distance(tile, below) < Chase))
                found.Add(new Parachute(item));
        }

        return found;
    }

    /// <summary>Told by its picture.</summary>
    public bool Carries(int id) => ConfigManager.Element[id] is { } thing && Shows(thing);

    /// <summary>Nothing comes of what it brings.</summary>
    public bool IsJunk(Turn turn) => ConfigManager.Element.GetLineList().Values.First(Shows) is var thing
        && thing is { Kind: ElementKind.Normal, FissionID: 0 } && Recipes.Next(thing.ID) == 0
        && !turn.Wishes.Names(thing.ID, MissionType.GetFloating);

    private bool Shows(ElementCfgLine thing) => Body.Get<SpriteRenderer>()?.Sprite?.Name == thing.Res;
}
