namespace Tolvan.Shots;

/// <summary>The faces for slots and talks.</summary>
public sealed class FaceShot : Shot
{
    public override void Build()
    {
        Film.Begin(new Color(1, 0.95f, 0.85f));
        var faces = Files.Load("atlas/icon/npc")!.All<Sprite>().OrderBy(face => face.Name).ToArray();
        for (var i = 0; i < faces.Length; i++)
        {
            var face = faces[i];
            var size = face.Name.StartsWith("speaker") ? 2.2f : 0.95f;
            var place = i < 43
                ? new Vector2(-3 + i % 6 * 1.2f, 5.8f - i / 6 * 1.05f)
                : new Vector2(-2.4f + (i - 43) % 3 * 2.4f, -2.6f - (i - 43) / 3 * 2.5f);
            var item = new SceneObject("face") { LocalScale = new Vector3(size / (face.Size.Y / 100)) };
            item.LocalPosition = new Vector3(place - (face.Size / 2 - face.Anchor) / 100 * item.LocalScale.X, 0);
            item.Add<SpriteRenderer>().Sprite = face;
        }
    }
}
