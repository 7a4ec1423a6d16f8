namespace Mirevo.Client.Battle;

/// <summary>The camera that an effect belongs to.</summary>
public enum EScreenCameraType
{
    /// <summary>The battle's camera.</summary>
    Scene = 0,
    UI = 1,
}
