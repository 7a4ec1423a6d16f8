using System.ComponentModel;
using System.Diagnostics;

namespace Mirevo.Desktop;

/// <summary>Opens addresses and folders with the system's default programs.</summary>
/// <param name="onlyLogs">Only logs what it would open, for tests.</param>
sealed class SystemOpener(bool onlyLogs, Action<string> log)
{
    /// <param name="target">Must be checked first, because this can start any program.</param>
    public void Open(string target)
    {
        if (onlyLogs)
        {
            log($"Would open {target}");
            return;
        }
        // This can take several seconds.
        Task.Run(() =>
        {
            try
            {
                Process.Start(Command(target))?.Dispose();
            }
            catch (Exception fault) when (fault is Win32Exception or FileNotFoundException)
            {
                log($"{target} could not be opened: {fault.Message}");
            }
        });
    }

    static ProcessStartInfo Command(string target) => OperatingSystem.IsWindows()
        ? new ProcessStartInfo(target) { UseShellExecute = true }
        : new ProcessStartInfo(OperatingSystem.IsMacOS() ? "open" : "xdg-open", [target]) { RedirectStandardError = true };
}
