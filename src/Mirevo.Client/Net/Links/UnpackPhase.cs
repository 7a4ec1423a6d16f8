namespace Mirevo.Client.Net;

/// <summary>Which part of a packet is being received.</summary>
public enum UnpackPhase
{
    Init = 0,
    HeadLength = 1,
    Head = 2,
    Body = 3,
    Finish = 4,
    Error = 5,
}
