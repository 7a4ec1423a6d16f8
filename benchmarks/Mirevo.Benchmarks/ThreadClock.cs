using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Mirevo.Benchmarks;

/// <summary>
/// What the processor has done for this thread. Other work on the machine stretches it far less than the time on the wall.
/// </summary>
static partial class ThreadClock
{
    static readonly int _clock = OperatingSystem.IsLinux() ? 3 : OperatingSystem.IsMacOS() ? 16 : -1;

    /// <summary>Where the system doesn't tell, the time on the wall.</summary>
    public static double Milliseconds =>
        _clock >= 0 && Read(_clock, out var time) == 0
            ? time.Seconds * 1e3 + time.Nanoseconds / 1e6 : Stopwatch.GetTimestamp() * 1e3 / Stopwatch.Frequency;

    [LibraryImport("libc", EntryPoint = "clock_gettime")]
    private static partial int Read(int clock, out Spec time);

    struct Spec
    {
        public nint Seconds, Nanoseconds;
    }
}
