namespace Mirevo.Client.Framework;

/// <summary>The camera that an effect belongs to.</summary>
public enum EScreenCameraType
{
    /// <summary>That of the battle.</summary>
    Scene = 0,
    UI = 1,
}
