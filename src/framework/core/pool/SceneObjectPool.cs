using OrvoFramework.Game;

namespace OrvoFramework.Core.ObjectPool;

/// <summary>Copies of one template; idle ones are switched off where their last user left them.</summary>
public sealed class SceneObjectPool : ObjectPoolEntity<SceneObject>
{
    private readonly SceneObject _template;

    public SceneObjectPool(string poolName, SceneObject template)
        : base(
            poolName, () => Create(template), static item => item.SetActive(true), static item => item.SetActive(false),
            AssetManager.DeleteAsset)
    {
        _template = template;
        template.SetActive(false);
    }

    public override void Dispose()
    {
        base.Dispose();
        AssetManager.DeleteAsset(_template);
    }

    private static SceneObject Create(SceneObject template)
    {
        var item = template.Exists() ? template.Clone() : new SceneObject(template.Name);
        item.LocalPosition = Vector3.Zero;
        item.LocalAngle = 0;
        item.LocalScale = Vector3.One;
        return item;
    }
}
