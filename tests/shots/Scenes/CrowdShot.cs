/*
 * Shows the demo map with a crowd 4 units below its centre, under the camera. The Walkers
 * component moves the crowd by the clock's delta on each frame, so the crowd's steps follow the
 * time passed.
 */
using Tolvan.Demo;

namespace Tolvan.Shots;

/// <summary>Workers and effects at home on the map.</summary>
public sealed class CrowdShot : Shot
{
    public override int Frames => 90;

    public override void Build()
    {
        var map = new DemoMap().AddSea();
        var middle = map.Center + new Vector2(0, -4);
        Host.Camera!.Object.Parent!.LocalPosition = new Vector3(middle, -200);
        Host.Camera.OrthographicSize = 6.4f / 0.7f;
        new SceneObject("Crowd").Add(new Walkers(new DemoCrowd(middle)));
    }

    private sealed class Walkers(DemoCrowd crowd) : Component, IFrameHook
    {
        public void OnFrame() => crowd.Walk(Host.Clock.Delta);
    }
}
