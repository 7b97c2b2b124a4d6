/*
 * Opens the demo window over the scene that MapShot builds.
 */
namespace Tolvan.Shots;

public sealed class WindowShot : Shot
{
    public override void Build()
    {
        new MapShot().Build();
        DemoWindow.Open();
    }
}
