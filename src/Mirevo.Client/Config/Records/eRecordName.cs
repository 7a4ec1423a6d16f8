namespace Mirevo.Client.Config;

/// <summary>A screen that remembers things.</summary>
public enum eRecordName
{
    HallMain = 0,
}
