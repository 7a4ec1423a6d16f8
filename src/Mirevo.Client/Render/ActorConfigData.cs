namespace Mirevo.Client.Render;

/// <summary>How a figure presents itself outside battles.</summary>
public class ActorConfigData
{
    /// <summary>It has a pose of its own for that.</summary>
    public bool ShowInPicSet;

    /// <summary>That pose: angles in the world, and sizes by level.</summary>
    public Vector3 Vector3Rat = new(0, -180, 0);
    public Vector3[] PicConfig = [Vector3.One, Vector3.One, Vector3.One];

    /// <summary>Moves it from its place.</summary>
    public Vector3 OffXYZ;

    /// <param name="lvl">From 1.</param>
    public Vector3 GetPicShowLvlConfig(int lvl) =>
        PicConfig.Length == 0 ? Vector3.One : lvl < 1 ? PicConfig[^1] : PicConfig[Math.Min(lvl, PicConfig.Length) - 1];

    /// <summary>Key of a line that it says when it appears; null for none.</summary>
    [Pending]
    public string? GetRandomShowUpAudio(int randomVal) => null;
}
