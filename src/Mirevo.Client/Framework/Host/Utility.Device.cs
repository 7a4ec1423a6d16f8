using System.Globalization;

namespace Mirevo.Client.Framework;

public static partial class Utility
{
    public static string DeviceUniqueId => Device.Id;

    /// <summary>No telephone, no network of one.</summary>
    public static string TelephonyMCC => "";

    public static string TelephonyMNC => "";

    public static bool IsForceChineseMainland => false;

    /// <summary>What the login tells the server.</summary>
    public static int CurDeviceType => 1;

    /// <summary>For the names of days and long dates: that of the system's language, as far as the game speaks it.</summary>
    public static CultureInfo CurrentCulture => Device.Language.StartsWith("zh", StringComparison.OrdinalIgnoreCase) ? DateNames.Chinese : DateNames.English;

    public static void CopyStringToClipboard(string? str)
    {
        if (!string.IsNullOrEmpty(str))
            HostApi.Do(HostCalls.CopyTextToClipboard, str);
    }

    /// <summary>Room that a keyboard on the screen takes, in pixels: none here.</summary>
    public static int GetKeyboardHeight() => 0;
}
