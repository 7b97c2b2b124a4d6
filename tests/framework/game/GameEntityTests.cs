/*
 * Checks what a GameEntity does to the scene object it wraps: position, name, motion and removal.
 * Thing is the smallest possible entity, with an empty Tick, and its two flags decide whether the
 * object keeps its name and whether it outlives the entity.
 */
using OrvoFramework.Core.Motion;
using OrvoFramework.Game;

namespace OrvoFramework.Tests.Game;

public sealed class GameEntityTests : FrameworkTest
{
    private readonly SceneObject _item;

    public GameEntityTests() => _item = new SceneObject("item");

    /// <summary>
    /// The depth falls as y rises: 640 gives 1 - 640 / 1280 = 0.5. For -5000 the same sum would be
    /// about 4.9, but the depth is held at 2.
    /// </summary>
    [Theory]
    [InlineData(640, 0.5f)]
    [InlineData(1280, 0)]
    [InlineData(-5000, 2)]
    public void HigherUpIsNearer(float y, float depth)
    {
        var entity = new Thing(_item) { Position = new Vector2(3, y), Scale = new Vector2(2, 3) };
        Assert.Equal(new Vector3(3, y, depth), _item.LocalPosition);
        Assert.Equal(new Vector3(2, 3, 0), _item.LocalScale);
        Assert.Equal((new Vector2(3, y), new Vector2(2, 3)), (entity.Position, entity.Scale));
    }

    [Theory]
    [InlineData(false, "other")]
    [InlineData(true, "item")]
    public void TheObjectTakesTheNameUnlessItIsKept(bool keepName, string name)
    {
        var entity = new Thing(_item, keepName: keepName);
        entity.SetName("other");
        Assert.Equal(("other", name), (entity.Name, _item.Name));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheObjectGoesWithItsEntityUnlessItBelongsElsewhere(bool notDeleteAsset)
    {
        MotionManager.Startup();
        var entity = new Thing(_item, notDeleteAsset);
        // Would carry the object to X = 1 within a second. X is still 0 after the tick below, so
        // Dispose must also end the motion, even for an object that stays.
        entity.ExecuteMotion(new MoveMotion(1, Vector3.UnitX, true, false));
        MotionManager.Tick(0);
        entity.Dispose();
        // A second Dispose has to be harmless.
        entity.Dispose();
        MotionManager.Tick(1);
        // The object is deleted during the step, not within Dispose.
        Host.Step(0);
        Assert.Equal((notDeleteAsset, 0), (_item.Exists(), _item.LocalPosition.X));
        Assert.Null(entity.GetTransform());
        Assert.False(entity.IsAlive);
    }

    /// <summary>
    /// A name without a child gives false or null, and setters do nothing.
    /// </summary>
    [Fact]
    public void MissingChildrenArePassedOver()
    {
        var entity = new Thing(_item);
        entity.SetActive("none", true);
        entity.EnableTouched("none", true);
        Assert.False(entity.IsActive("none"));
        Assert.Null(entity.GetComponent<Graphic>("none"));
    }

    private sealed class Thing(SceneObject item, bool notDeleteAsset = false, bool keepName = false)
        : GameEntity("thing", item, notDeleteAsset, keepName)
    {
        public override void Tick(float deltaTime)
        {
        }
    }
}
