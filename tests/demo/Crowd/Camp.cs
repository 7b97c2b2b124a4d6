namespace Tolvan.Demo;

/// <summary>Who lives on the island: ten workers, one of them shy and one with a firefly, and a grumble that comes back.</summary>
public sealed class Camp(DemoGame game, Island island) : Component
{
    private const int Workers = 10;

    public const float Depth = -70;

    public static readonly Vector2Int Middle = new(19, 22);

    protected override void OnCreate()
    {
        for (var i = 0; i < Workers; i++)
        {
            var name = $"npc_{1011 + i % 8 * 10 + i % 5}";
            var worker = Files.Get<Template>($"npc/{name}", name).Create();
            worker.SetParent(Object);
            worker.Add(new Walker(game, island.Map, Middle + new Vector2Int(i % 3 - 1, i / 3 % 3 - 1)));
            if (i == 0)
                new SceneObject("Firefly", worker).Add<Firefly>();
            if (i == 1)
                worker.Add<Shy>();
        }

        new SceneObject("Grumble Place", Object).Add(new GrumbleCave(game));
    }
}
