namespace Mirevo.Client.App;

/// <summary>The external updater of the program. Not available on desktops.</summary>
public static class LBApplication
{
    public static void OpenUpdate() => Log.Error("This edition has no external updater. Let useLeBianHotUpdate of the host return false.");
}
