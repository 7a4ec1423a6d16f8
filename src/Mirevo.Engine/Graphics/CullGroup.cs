namespace Mirevo.Engine;

/// <summary>Tells which of many spheres a camera sees, and when that changes.</summary>
public sealed class CullGroup : IDisposable
{
    readonly DrawView _view = new();
    Sphere[] _spheres = new Sphere[64];

    struct Sphere
    {
        public Vector3 Center;
        public float Radius;
        public bool IsSeen;
    }

    public CullGroup() => Frame.On(FrameStep.Drawing, Look);

    /// <summary>None sees nothing new.</summary>
    public Camera? Camera { get; set; }

    public int Count { get; private set; }

    /// <summary>Index of the sphere, and whether it is seen now.</summary>
    public event Action<int, bool>? Changed;

    /// <returns>The index; it holds until something is removed.</returns>
    public int Add(Vector3 center, float radius)
    {
        if (Count == _spheres.Length)
            Array.Resize(ref _spheres, 2 * Count);
        _spheres[Count] = new Sphere { Center = center, Radius = radius };
        return Count++;
    }

    public void Move(int index, Vector3 center) => _spheres[index].Center = center;

    public bool IsSeen(int index) => _spheres[index].IsSeen;

    /// <summary>The last sphere takes the place of the removed one.</summary>
    public void RemoveBySwap(int index) => _spheres[index] = _spheres[--Count];

    public void Dispose() => Frame.Off(FrameStep.Drawing, Look);

    void Look()
    {
        if (Camera is not { IsDestroyed: false } camera)
            return;
        _view.Begin(camera, 1, 1, camera.Matrix, Lighting.None);
        for (var i = 0; i < Count; i++)
        {
            ref var sphere = ref _spheres[i];
            var sees = _view.Sees(new Bounds(sphere.Center, new Vector3(2 * sphere.Radius)));
            if (sphere.IsSeen == sees)
                continue;
            sphere.IsSeen = sees;
            Changed?.Invoke(i, sees);
        }
    }
}
