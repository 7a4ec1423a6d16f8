namespace Mirevo.Client.Config;

/// <summary>Screens that remember their state.</summary>
public enum eRecordName
{
    HallMain = 0,
}
