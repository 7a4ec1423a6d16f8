namespace Mirevo.Client.App;

/// <summary>A play-time notice of the host.</summary>
public struct AntiAddiction
{
    /// <summary>The notice is waiting to be shown in the lobby.</summary>
    public bool hasPunish;
    public string title;
    public string msg;
    public AntiAddictionType antiAddictionType;
}
