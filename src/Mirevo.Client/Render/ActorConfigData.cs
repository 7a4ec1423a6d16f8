namespace Mirevo.Client.Render;

/// <summary>Pose and voice line of a figure outside battles.</summary>
public class ActorConfigData
{
    /// <summary>Whether it has a special pose.</summary>
    public bool ShowInPicSet;

    /// <summary>The special pose: world rotation in degrees, and scales by level.</summary>
    public Vector3 Vector3Rat = new(0, -180, 0);
    public Vector3[] PicConfig = [Vector3.One, Vector3.One, Vector3.One];

    /// <summary>Offset from its normal position.</summary>
    public Vector3 OffXYZ;

    /// <param name="lvl">From 1.</param>
    public Vector3 GetPicShowLvlConfig(int lvl) =>
        PicConfig.Length == 0 ? Vector3.One : lvl < 1 ? PicConfig[^1] : PicConfig[Math.Min(lvl, PicConfig.Length) - 1];

    /// <summary>Key of a voice line for its appearance; null for none.</summary>
    [Pending]
    public string? GetRandomShowUpAudio(int randomVal) => null;
}
