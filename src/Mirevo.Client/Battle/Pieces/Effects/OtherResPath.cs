namespace Mirevo.Client.Battle;

/// <summary>Something more to show for an entity: a key of <see cref="StringMap"/>.</summary>
public struct OtherResPath : IEntityBuffer
{
    public int resPath;
}
