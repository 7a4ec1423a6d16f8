namespace Mirevo.Engine;

/// <summary>
/// The world is left-handed: +X right, +Y up, +Z forward. Angles are degrees and turn about Z, then X, then Y.
/// </summary>
public partial class Node
{
    Vector3 _localPosition;
    Quaternion _localRotation;
    Vector3 _localScale;

    Matrix4x4 _toWorld;
    Quaternion _worldRotation;
    Vector3 _worldScale;
    bool _isStale;
    uint _version;

    /// <summary>Rises whenever the place in the world changes. Each reader compares with the number it saw last.</summary>
    public uint Version
    {
        get
        {
            FreshenPlace();
            return _version;
        }
    }

    public virtual Vector3 LocalPosition
    {
        get => _localPosition;
        set => SetLocalPosition(value);
    }

    public Quaternion LocalRotation
    {
        get => _localRotation;
        set
        {
            value = Valid(value);
            if (_localRotation == value)
                return;
            _localRotation = value;
            Moved();
        }
    }

    public Vector3 LocalScale
    {
        get => _localScale;
        set
        {
            if (_localScale == value)
                return;
            _localScale = value;
            Moved();
        }
    }

    public Vector3 LocalAngles { get => ToAngles(_localRotation); set => LocalRotation = FromAngles(value); }

    public Vector3 Position
    {
        get => Matrix.Translation;
        set => LocalPosition = _parent?.PointToLocal(value) ?? value;
    }

    public Quaternion Rotation
    {
        get
        {
            FreshenPlace();
            return _worldRotation;
        }
        set => LocalRotation = _parent == null ? value : Quaternion.Inverse(_parent.Rotation) * value;
    }

    /// <summary>Product of the scales up to the root, for each axis.</summary>
    public Vector3 Scale
    {
        get
        {
            FreshenPlace();
            return _worldScale;
        }
        set
        {
            var above = _parent?.Scale ?? Vector3.One;
            LocalScale = new Vector3(Share(value.X, above.X), Share(value.Y, above.Y), Share(value.Z, above.Z));

            static float Share(float whole, float part) => part == 0 ? whole : whole / part;
        }
    }

    public Vector3 Angles { get => ToAngles(Rotation); set => Rotation = FromAngles(value); }

    public Vector3 Right => Vector3.Transform(Vector3.UnitX, Rotation);
    public Vector3 Up => Vector3.Transform(Vector3.UnitY, Rotation);

    public Vector3 Forward
    {
        get => Vector3.Transform(Vector3.UnitZ, Rotation);
        set => Rotation = Looking(value, Vector3.UnitY);
    }

    /// <summary>From this node's space to the world.</summary>
    public ref readonly Matrix4x4 Matrix
    {
        get
        {
            FreshenPlace();
            return ref _toWorld;
        }
    }

    public Vector3 PointToWorld(Vector3 point) => Vector3.Transform(point, Matrix);

    /// <summary>Where the node is flat (a scale of 0), the result lies in its middle.</summary>
    public Vector3 PointToLocal(Vector3 point) =>
        Matrix4x4.Invert(Matrix, out var toLocal) ? Vector3.Transform(point, toLocal) : Vector3.Zero;

    public Vector3 DirectionToLocal(Vector3 direction) => Vector3.Transform(direction, Quaternion.Inverse(Rotation));

    public void LookAt(Vector3 target) => LookAt(target, Vector3.UnitY);

    public void LookAt(Vector3 target, Vector3 up) => Rotation = Looking(target - Position, up);

    /// <summary>Turns by degrees about the node's own axes.</summary>
    public void Turn(Vector3 angles) => LocalRotation = _localRotation * FromAngles(angles);

    public void RotateAround(Vector3 point, Vector3 axis, float degrees)
    {
        var turn = Quaternion.CreateFromAxisAngle(Vector3.Normalize(axis), float.DegreesToRadians(degrees));
        Position = point + Vector3.Transform(Position - point, turn);
        Rotation = turn * Rotation;
    }

    /// <summary>The rotation whose forward axis points along a direction; none of length 0.</summary>
    public static Quaternion Looking(Vector3 direction, Vector3 up)
    {
        if (direction.LengthSquared() < 1e-12f)
            return Quaternion.Identity;
        var forward = Vector3.Normalize(direction);
        var right = Vector3.Cross(up, forward);
        if (right.LengthSquared() < 1e-8f)
            right = Vector3.Cross(MathF.Abs(forward.Y) > .9f ? Vector3.UnitZ : Vector3.UnitY, forward);
        right = Vector3.Normalize(right);
        up = Vector3.Cross(forward, right);
        return Quaternion.CreateFromRotationMatrix(new Matrix4x4(
            right.X, right.Y, right.Z, 0, up.X, up.Y, up.Z, 0, forward.X, forward.Y, forward.Z, 0, 0, 0, 0, 1));
    }

    public static Quaternion FromAngles(Vector3 degrees) => Quaternion.CreateFromYawPitchRoll(
        float.DegreesToRadians(degrees.Y), float.DegreesToRadians(degrees.X), float.DegreesToRadians(degrees.Z));

    /// <summary>Each 0 to 360.</summary>
    public static Vector3 ToAngles(Quaternion q)
    {
        var sinPitch = 2 * (q.W * q.X - q.Y * q.Z);
        float pitch, yaw, roll;
        if (MathF.Abs(sinPitch) > .99999f) // straight up or down: yaw and roll are one turn
        {
            pitch = MathF.CopySign(MathF.PI / 2, sinPitch);
            yaw = MathF.Atan2(-2 * (q.X * q.Z - q.W * q.Y), 1 - 2 * (q.Y * q.Y + q.Z * q.Z));
            roll = 0;
        }
        else
        {
            pitch = MathF.Asin(sinPitch);
            yaw = MathF.Atan2(2 * (q.W * q.Y + q.X * q.Z), 1 - 2 * (q.X * q.X + q.Y * q.Y));
            roll = MathF.Atan2(2 * (q.W * q.Z + q.X * q.Y), 1 - 2 * (q.X * q.X + q.Z * q.Z));
        }
        return new Vector3(Degrees(pitch), Degrees(yaw), Degrees(roll));

        static float Degrees(float radians)
        {
            var degrees = float.RadiansToDegrees(radians);
            return degrees < -1e-4f ? degrees + 360 : MathF.Max(0, degrees);
        }
    }

    /// <summary>Moves the node without telling a rectangle that its anchored position has changed.</summary>
    protected void PutAt(Vector3 local)
    {
        if (_localPosition == local)
            return;
        _localPosition = local;
        Moved();
    }

    private protected virtual void SetLocalPosition(Vector3 local) => PutAt(local);

    /// <summary>The parent is another one; the place relative to it has not changed yet.</summary>
    private protected virtual void PlaceUnderNewParent() => Moved();

    /// <summary>Takes over place, layer, tag and switch of another node, relative to whatever parent this one has.</summary>
    internal virtual void CopyPlace(Node source)
    {
        (Layer, Tag, _activeSelf) = (source.Layer, source.Tag, source._activeSelf);
        (_localPosition, _localRotation, _localScale) = (source._localPosition, source._localRotation, source._localScale);
        Moved();
    }

    void InitPlace()
    {
        (_localRotation, _localScale) = (Quaternion.Identity, Vector3.One);
        _isStale = true;
    }

    /// <summary>A stale node has only stale descendants, so this stops early.</summary>
    void Moved()
    {
        if (_isStale)
            return;
        _isStale = true;
        foreach (var child in _children)
            child.Moved();
    }

    void FreshenPlace()
    {
        if (!_isStale)
            return;
        var local = Matrix4x4.CreateScale(_localScale) * Matrix4x4.CreateFromQuaternion(_localRotation);
        local.Translation = _localPosition;
        if (_parent is null)
        {
            (_toWorld, _worldRotation, _worldScale) = (local, _localRotation, _localScale);
        }
        else
        {
            _toWorld = local * _parent.Matrix;
            _worldRotation = _parent._worldRotation * _localRotation;
            _worldScale = _parent._worldScale * _localScale;
        }
        _isStale = false;
        _version++;
    }

    static Quaternion Valid(Quaternion rotation) =>
        rotation.LengthSquared() < 1e-12f ? Quaternion.Identity : Quaternion.Normalize(rotation);
}
