namespace Mirevo.Client.Assets;

/// <summary>The outside updater of the program. Desktops have none, and their host never asks for it.</summary>
public static class LBApplication
{
    public static void OpenUpdate() => Log.Error("The host wants an updater that is not part of this edition.");
}
