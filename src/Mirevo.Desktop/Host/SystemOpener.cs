using System.ComponentModel;
using System.Diagnostics;

namespace Mirevo.Desktop;

/// <summary>Hands addresses and folders to the programs that the system has for them.</summary>
/// <param name="onlyLogs">Opens nothing, for tests.</param>
sealed class SystemOpener(bool onlyLogs, Action<string> log)
{
    /// <param name="target">Must have been checked: this may start any program.</param>
    public void Open(string target)
    {
        if (onlyLogs)
        {
            log($"Would open {target}");
            return;
        }
        // The system's opener may take seconds.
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
