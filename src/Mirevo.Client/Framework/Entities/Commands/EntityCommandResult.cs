namespace Mirevo.Client.Framework;

public enum EntityCommandResult
{
    /// <summary>Done, or there was nothing to do.</summary>
    Immediate = 0,
    /// <summary>Waits for the next playback.</summary>
    Delay = 1,
    /// <summary>Refused; nothing has changed.</summary>
    Fail = 2,
}
