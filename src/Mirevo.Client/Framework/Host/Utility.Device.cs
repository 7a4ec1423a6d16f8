using System.Globalization;

namespace Mirevo.Client.Framework;

public static partial class Utility
{
    public static string DeviceUniqueId => Device.Id;

    /// <summary>Always empty, because there is no mobile network.</summary>
    public static string TelephonyMCC => "";

    public static string TelephonyMNC => "";

    public static bool IsForceChineseMainland => false;

    /// <summary>Sent to the server at login.</summary>
    public static int CurDeviceType => 1;

    /// <summary>For names of days and long dates. Follows the system's language, if the game supports it.</summary>
    public static CultureInfo CurrentCulture =>
        Device.Language.StartsWith("zh", StringComparison.OrdinalIgnoreCase) ? DateNames.Chinese : DateNames.English;

    public static void CopyStringToClipboard(string? str)
    {
        if (!string.IsNullOrEmpty(str))
            HostApi.Do(HostCalls.CopyTextToClipboard, str);
    }

    /// <summary>Height of the on-screen keyboard in pixels. There is none here.</summary>
    public static int GetKeyboardHeight() => 0;
}
