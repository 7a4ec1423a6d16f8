namespace Mirevo.Client.Net;

/// <summary>How far the packet that is arriving has got.</summary>
public enum UnpackPhase
{
    Init = 0,
    HeadLength = 1,
    Head = 2,
    Body = 3,
    Finish = 4,
    Error = 5,
}
