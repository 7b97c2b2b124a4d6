/*
 * Centres the camera on the demo map with its sea and crowd; StackShot and WindowShot build on
 * this scene.
 */
namespace Tolvan.Shots;

public sealed class MapShot : Shot
{
    public override void Build()
    {
        var map = new DemoMap().AddSea();
        _ = new DemoCrowd(map.Center);
        Host.Camera!.Object.Parent!.LocalPosition = new Vector3(map.Center, -200);
        Host.Camera.OrthographicSize = 6.4f / 0.6f;
    }
}
