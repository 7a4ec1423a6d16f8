namespace Mirevo.Client.Render;

/// <summary>
/// Moves the texture of a material for all who use it, once a frame. The first component that is shown with a material says how, until the
/// last one has gone.
/// </summary>
public abstract class SharedMotion : Component
{
    static readonly Dictionary<Material, Moved> _animTable = [];

    sealed class Moved(SharedMotion first, Vector4 before)
    {
        public int RefCount;

        public SharedMotion First => first;
        public Vector4 Before => before;
    }

    /// <summary>What the material shows when nobody moves it any more.</summary>
    /// <param name="before">What it showed until now.</param>
    protected virtual Vector4? PlaceAfter(Vector4 before) => null;

    /// <param name="seconds">Since the program began: all have the same.</param>
    protected abstract Vector4 PlaceAt(double seconds, Vector4 before);

    protected override void HookEnable()
    {
        if (Get<Renderer>()?.SharedMaterial is not { IsDestroyed: false } material)
            return;
        if (!_animTable.TryGetValue(material, out var moved))
        {
            if (_animTable.Count == 0)
                Scheduler.Instance.AddLoopTask(MoveAll, -1, 0, 0);
            _animTable[material] = moved = new Moved(this, TexturePlace.Of(material));
        }
        moved.RefCount++;
        Move(material, moved);
        AtEnd(() => Release(material, moved));
    }

    static void MoveAll()
    {
        foreach (var (material, moved) in _animTable)
            Move(material, moved);
    }

    static void Move(Material material, Moved moved) => TexturePlace.Set(material, moved.First.PlaceAt(Time.Real, moved.Before));

    static void Release(Material material, Moved moved)
    {
        if (--moved.RefCount > 0)
            return;
        if (moved.First.PlaceAfter(moved.Before) is { } place)
            TexturePlace.Set(material, place);
        _animTable.Remove(material);
        if (_animTable.Count == 0)
            Scheduler.Instance.RemoveTask(MoveAll);
    }
}
