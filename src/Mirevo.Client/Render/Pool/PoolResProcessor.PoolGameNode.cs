namespace Mirevo.Client.Render;

public static partial class PoolResProcessor
{
    /// <summary>An object from a pool, to be given back once.</summary>
    public readonly record struct PoolGameNode(Node? node, PoolSceneObject? attachPool)
    {
        public static implicit operator Node?(PoolGameNode value) => value.node;

        /// <param name="isResetParent">Leaves its parent before the hooks of hiding run.</param>
        public void FreeSelf(bool isResetParent)
        {
            if (isResetParent)
                node?.SetParent(null, keepWorld: false);
            attachPool?.Free(node);
        }
    }

    /// <summary>A request for an object. <see cref="asset"/> is empty while the template is loading.</summary>
    public readonly record struct AsyncNode(object? userData, PoolGameNode asset, PoolSceneObject? currentPool,
        OnLoadComplete? loadComplete)
    {
        public bool Equals(AsyncNode other) => ReferenceEquals(userData, other.userData) && loadComplete == other.loadComplete;

        public override int GetHashCode() => HashCode.Combine(userData, loadComplete);

        /// <summary>The callback will not come any more.</summary>
        public void Stop() => currentPool?.Forget(this);
    }
}
