namespace Mirevo.Client.Battle;

/// <summary>A short effect that a fighter is about to get.</summary>
public struct TinyInfo : IEntityBuffer
{
    /// <summary>Seconds.</summary>
    public float autoKeepTime;
    public Vector3 offsetPosition;
    public bool isBillboard;
    public EffectBindSocket attachPos;

    /// <summary>Key of <see cref="StringMap"/>.</summary>
    public int resPath;
}
