namespace Tolvan.Engine;

/// <summary>
/// The placement side of a scene object. x and y form a 2D transform; z is depth only, never scaled.
/// World values are worked out when they are asked for and kept until something above changes.
/// </summary>
public abstract class PlacedNode : TreeNode
{
    private Vector3 _localPosition;
    private float _localAngle;
    private Vector3 _localScale = Vector3.One;

    private bool _clean;
    private Matrix3x2 _toFrame = Matrix3x2.Identity;
    private float _depthInFrame;
    private SceneObject? _frame;

    private protected PlacedNode(string name)
        : base(name)
    {
    }

    /// <summary>The rectangle of a widget; null for other objects.</summary>
    public RectPlacement? Rect { get; private set; }

    /// <summary>
    /// Everything below moves along without being worked out anew: for the root canvas, which follows the camera.
    /// </summary>
    public bool IsMovingFrame { get; init; }

    public Vector3 LocalPosition
    {
        get
        {
            if (Rect is not null)
                Refresh();
            return _localPosition;
        }
        set
        {
            if (Rect is not null)
            {
                Refresh();
                Rect.AnchoredPosition += new Vector2(value.X - _localPosition.X, value.Y - _localPosition.Y);
                Depth = value.Z;
            }
            else if (_localPosition != value)
            {
                _localPosition = value;
                InvalidatePlacement();
            }
        }
    }

    /// <summary>The z of the local position.</summary>
    public float Depth
    {
        get => _localPosition.Z;
        set
        {
            if (_localPosition.Z == value)
                return;
            _localPosition.Z = value;
            InvalidatePlacement();
        }
    }

    /// <summary>Degrees about the view axis, counter-clockwise on screen.</summary>
    public float LocalAngle
    {
        get => _localAngle;
        set
        {
            if (_localAngle == value)
                return;
            _localAngle = value;
            InvalidatePlacement();
        }
    }

    /// <summary>The z scale is stored and has no effect.</summary>
    public Vector3 LocalScale
    {
        get => _localScale;
        set
        {
            if (_localScale == value)
                return;
            _localScale = value;
            InvalidatePlacement();
        }
    }

    public Matrix3x2 WorldMatrix
    {
        get
        {
            Refresh();
            return _frame is null ? _toFrame : _toFrame * _frame.WorldMatrix;
        }
    }

    /// <summary>The transform up to the moving frame above, or to the world when there is none.</summary>
    public Matrix3x2 FrameMatrix
    {
        get
        {
            Refresh();
            return _toFrame;
        }
    }

    public SceneObject? Frame
    {
        get
        {
            Refresh();
            return _frame;
        }
    }

    public float WorldDepth
    {
        get
        {
            Refresh();
            return _frame is null ? _depthInFrame : _depthInFrame + _frame.WorldDepth;
        }
    }

    public Vector3 Position
    {
        get
        {
            var matrix = WorldMatrix;
            return new Vector3(matrix.M31, matrix.M32, WorldDepth);
        }
        set
        {
            var parent = ParentOrRoot;
            LocalPosition = parent is null ? value : parent.WorldToLocal(value);
        }
    }

    /// <summary>Degrees; the parents' turns added up, mirrored by mirrored parents.</summary>
    public float Angle
    {
        get
        {
            var matrix = WorldMatrix;
            return MathF.Atan2(matrix.M12, matrix.M11) * (180 / MathF.PI);
        }
        set
        {
            var parent = ParentOrRoot;
            var turn = parent is null ? value : value - parent.Angle;
            LocalAngle = parent is { WorldScale.Y: < 0 } ? -turn : turn;
        }
    }

    public Vector2 WorldScale
    {
        get
        {
            var matrix = WorldMatrix;
            var x = MathF.Sqrt(matrix.M11 * matrix.M11 + matrix.M12 * matrix.M12);
            return new Vector2(
                x,
                x == 0 ? MathF.Sqrt(matrix.M21 * matrix.M21 + matrix.M22 * matrix.M22) : matrix.GetDeterminant() / x);
        }
    }

    internal Placement WorldPlacement
    {
        get => new(Position, Angle, WorldScale);
        set
        {
            Position = value.Position;
            Angle = value.Angle;
            var parent = ParentOrRoot?.WorldScale ?? Vector2.One;
            LocalScale = new Vector3(Divide(value.Scale.X, parent.X), Divide(value.Scale.Y, parent.Y), LocalScale.Z);
        }
    }

    public Vector3 LocalToWorld(Vector3 point)
    {
        var moved = Vector2.Transform(new Vector2(point.X, point.Y), WorldMatrix);
        return new Vector3(moved, point.Z + WorldDepth);
    }

    /// <summary>An object squashed to nothing has no inside: its own origin is the answer.</summary>
    public Vector3 WorldToLocal(Vector3 point)
    {
        var depth = point.Z - WorldDepth;
        return Matrix3x2.Invert(WorldMatrix, out var inverse)
            ? new Vector3(Vector2.Transform(new Vector2(point.X, point.Y), inverse), depth)
            : new Vector3(0, 0, depth);
    }

    /// <summary>A size or a way instead of a point: turned and scaled, not moved.</summary>
    public Vector2 VectorToLocal(Vector2 vector) =>
        Matrix3x2.Invert(WorldMatrix, out var inverse) ? Vector2.TransformNormal(vector, inverse) : Vector2.Zero;

    /// <summary>Makes the object a rectangle, as every widget is.</summary>
    public RectPlacement AddRect()
    {
        if (Rect is not null)
            return Rect;
        Rect = new RectPlacement((SceneObject)this)
        {
            AnchoredPosition = new Vector2(_localPosition.X, _localPosition.Y),
        };
        InvalidatePlacement();
        return Rect;
    }

    /// <summary>Tells this object and what hangs on it to work out its place anew.</summary>
    internal void InvalidatePlacement()
    {
        Host.MainThread.Demand();
        if (!_clean && !IsMovingFrame)
            return;
        _clean = false;
        OnPlacementChanged();
        if (!IsMovingFrame)
            InvalidateChildren();
    }

    internal void InvalidateChildren()
    {
        for (var i = 0; i < ChildCount; i++)
            Child(i).InvalidatePlacement();
    }

    private protected abstract void OnPlacementChanged();

    private static float Divide(float value, float by) => by == 0 ? 0 : value / by;

    private void Refresh()
    {
        if (_clean)
            return;
        var parent = ParentOrRoot;
        if (Rect is not null)
        {
            var place = Rect.Resolve(parent?.Rect);
            _localPosition = new Vector3(place, _localPosition.Z);
        }

        _toFrame = LocalMatrix();
        _depthInFrame = _localPosition.Z;
        _frame = null;
        if (parent is not null)
        {
            ((PlacedNode)parent).Refresh();
            if (parent.IsMovingFrame)
                _frame = parent;
            else
            {
                PlacedNode above = parent;
                _toFrame *= above._toFrame;
                _depthInFrame += above._depthInFrame;
                _frame = above._frame;
            }
        }

        _clean = true;
    }

    private Matrix3x2 LocalMatrix()
    {
        if (_localAngle == 0)
            return new Matrix3x2(_localScale.X, 0, 0, _localScale.Y, _localPosition.X, _localPosition.Y);
        var (sin, cos) = MathF.SinCos(_localAngle * (MathF.PI / 180));
        return new Matrix3x2(
            cos * _localScale.X, sin * _localScale.X,
            -sin * _localScale.Y, cos * _localScale.Y,
            _localPosition.X, _localPosition.Y);
    }
}
