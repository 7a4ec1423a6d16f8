using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Mirevo.Engine;

/// <summary>Facts about the machine, and the few things that are asked of its system.</summary>
public static unsafe class Device
{
    const string IdKey = "device_id";

    /// <summary>Where the game keeps its files. Set it before anything else is used.</summary>
    public static string DataFolder
    {
        get => field ??= Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData,
            Environment.SpecialFolderOption.Create), "Mirevo");
        set
        {
            field = value;
            Prefs.Forget();
        }
    }

    /// <summary>Made once for this installation.</summary>
    public static string Id
    {
        get
        {
            var id = Prefs.GetText(IdKey);
            if (id != "")
                return id;
            id = Guid.NewGuid().ToString("N");
            Prefs.SetText(IdKey, id);
            Prefs.Save();
            return id;
        }
    }

    public static bool IsMobile => false;

    public static string Model => RuntimeInformation.OSArchitecture.ToString();

    public static string Name => Environment.MachineName;

    /// <summary>"Windows", "macOS" or "Linux".</summary>
    public static string System => OperatingSystem.IsWindows() ? "Windows" : OperatingSystem.IsMacOS() ? "macOS" : "Linux";

    public static string SystemVersion => RuntimeInformation.OSDescription;

    /// <summary>The player's language as "en" or "zh-CN"; English where the system says nothing. Tests put one of their own here.</summary>
    public static string Language { get => field ?? LanguageOfSystem; set; }

    /// <summary>The country of the system's settings, such as "CN"; empty where the system says nothing.</summary>
    public static string Region => Language.Split('-') is [_, var country, ..] ? country : "";

    /// <summary>The system asks all programs to free what they can.</summary>
    public static readonly Signal LowMemory = new();

    /// <summary>In megabytes.</summary>
    public static int Memory => SDL_GetSystemRAM();

    /// <summary>What this program uses now, in bytes.</summary>
    public static long UsedMemory => ResidentMemory.Bytes;

    /// <summary>Less of what was freed stays with the program from now on.</summary>
    public static void SaveMemory() => ResidentMemory.KeepSmall();

    /// <summary>Gives back to the system what isn't in use. Takes as long as a few pictures: for moments when nothing moves.</summary>
    public static void FreeMemory() => ResidentMemory.Shrink();

    public static string GraphicsName => Gpu.Renderer;
    public static string GraphicsVersion => Gpu.Version;

    /// <summary>In megabytes. OpenGL does not tell: half of the machine's is a fair guess.</summary>
    public static int GraphicsMemory => Memory / 2;

    public static int Processors => Environment.ProcessorCount;

    /// <summary>0 to 1. A machine without a battery is full.</summary>
    public static float Battery
    {
        get
        {
            int percent;
            SDL_GetPowerInfo(null, &percent);
            return percent < 0 ? 1 : percent / 100f;
        }
    }

    public static bool HasBattery
    {
        get
        {
            int percent;
            SDL_GetPowerInfo(null, &percent);
            return percent >= 0;
        }
    }

    /// <summary>A full battery and a machine without one are not charged.</summary>
    public static bool IsCharging => SDL_GetPowerInfo(null, null) == SDL_PowerState.SDL_POWERSTATE_CHARGING;

    /// <summary>Takes web addresses in place of the system's browser, and tells whether it opens them.</summary>
    public static Func<string, bool>? Browser { get; set; }

    /// <summary>In the system's browser. Anything but a web address is refused: a page must not start programs.</summary>
    public static bool Open(string address)
    {
        if (Browser != null)
            return Browser(address);
        if (Uri.TryCreate(address, UriKind.Absolute, out var uri) && uri.Scheme is "http" or "https" or "mailto")
            return SDL_OpenURL(address);
        Log.Warning($"'{address}' is no web address and was not opened.");
        return false;
    }

    static string LanguageOfSystem
    {
        get
        {
            using var locales = SDL_GetPreferredLocales();
            if (locales is not { Count: > 0 })
                return "en";
            var first = locales[0];
            return first.country == null ? Text(first.language) : $"{Text(first.language)}-{Text(first.country)}";
        }
    }

    static string Text(byte* text) => Marshal.PtrToStringUTF8((nint)text) ?? "";
}
