using OrvoFramework.Core.Motion;
using OrvoFramework.Helper;

namespace OrvoFramework.Game;

/// <summary>An entity with a scene object, which goes back to the asset manager with it.</summary>
public abstract class GameEntity : BaseEntity
{
    private readonly bool _notDeleteAsset;
    private readonly bool _keepName;
    private SceneObject _transform;
    private bool _hasMotion;
    private Vector2 _lastPosition;

    /// <param name="notDeleteAsset">The scene object is part of something else, such as a window.</param>
    /// <param name="keepName">The scene object's name is left alone.</param>
    protected GameEntity(string name, SceneObject? trans, bool notDeleteAsset = false, bool keepName = false)
        : base(name)
    {
        _transform = trans!;
        _notDeleteAsset = notDeleteAsset;
        _keepName = keepName;
        if (trans is null)
            return;
        if (!keepName)
            trans.Name = name;
        trans.LocalAngle = 0;
    }

    protected GameEntity(SceneObject? trans, bool notDeleteAsset, bool keepName)
        : this(nameof(GameEntity), trans, notDeleteAsset, keepName)
    {
    }

    /// <summary>In the parent's space; the depth follows from it. Once disposed, it stays where it was last.</summary>
    public Vector2 Position
    {
        get => _transform?.LocalPosition.AsVector2() ?? _lastPosition;
        set => _transform?.LocalPosition = new Vector3(value, GetZOrder(value));
    }

    public Vector2 Scale
    {
        get => _transform.LocalScale.AsVector2();
        set => _transform.LocalScale = new Vector3(value, 0);
    }

    /// <summary>Degrees, counter-clockwise.</summary>
    public float Rotation
    {
        get => _transform.LocalAngle;
        set => _transform.LocalAngle = value;
    }

    /// <summary>Helpers that take a scene object take an entity too.</summary>
    public static implicit operator SceneObject?(GameEntity? entity) => entity?._transform;

    public override void Dispose()
    {
        base.Dispose();
        if (_transform is null)
            return;
        _lastPosition = Position;
        AbandonMotion();
        if (!_notDeleteAsset)
            AssetManager.DeleteAsset(_transform);
        _transform = null!;
    }

    /// <summary>Null once the entity is disposed.</summary>
    public SceneObject GetTransform() => _transform;

    public void SetName(string newName)
    {
        Name = newName;
        if (!_keepName)
            _transform.Name = newName;
    }

    public void SetActive(bool value) => _transform.SetActive(value);

    public void SetActive(string childPath, bool value) => FindChild(childPath)?.SetActive(value);

    /// <summary>The object's own flag, whatever its parents are.</summary>
    public bool IsActive() => _transform.ActiveSelf;

    public bool IsActive(string childPath) => FindChild(childPath) is { ActiveSelf: true };

    public void EnableTouched(bool value) => UIHelper.EnableTouched(_transform, value);

    public void EnableTouched(string childPath, bool value) => UIHelper.EnableTouched(_transform, childPath, value);

    public void ExecuteMotion(BaseMotion motion)
    {
        _hasMotion = true;
        MotionManager.ExecuteMotion(_transform, motion);
    }

    /// <summary>Ends all motions on the object, if any was started through the entity.</summary>
    public void AbandonMotion()
    {
        if (_hasMotion)
            MotionManager.AbandonMotion(_transform);
        _hasMotion = false;
    }

    public T AddComponent<T>()
        where T : Component, new() => _transform.Add<T>();

    public T? GetComponent<T>()
        where T : class => _transform.Get<T>();

    public T? GetComponent<T>(string path)
        where T : class => _transform?.Find(path)?.Get<T>();

    public SceneObject? GetParent() => _transform.Parent;

    public void SetParent(SceneObject? parent, bool worldPositionStays) =>
        _transform.SetParent(parent, worldPositionStays);

    public SceneObject? FindChild(string path) => _transform.Find(path);

    /// <summary>Higher up is nearer: from 0 at the top of the screen to 2.</summary>
    protected virtual float GetZOrder(Vector2 position) => 1 - Math.Clamp(position.Y / Host.Screen.Height, -1, 1);
}
