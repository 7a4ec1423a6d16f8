using System.Diagnostics;
using System.Runtime.CompilerServices;

namespace Mirevo.Client.Tests.NativeBinding;

/// <summary>Builds a small C library and puts it in the place of two battle modules.</summary>
public sealed class SmallModule : IDisposable
{
    static readonly string[] names = ["MVBattleExporterModule", "MVConfigModule"];

    readonly string? problem;

    public SmallModule()
    {
        foreach (var name in names)
            problem ??= Build(FileOf(name));
    }

    /// <summary>Skips the test on a machine without a C compiler.</summary>
    public void Need() => Assert.SkipWhen(problem is not null, problem ?? "");

    public void Dispose()
    {
        // Other tests shall find no modules here.
        foreach (var name in names)
            File.Delete(FileOf(name));
    }

    static string FileOf(string module) =>
        Path.Combine(AppContext.BaseDirectory, OperatingSystem.IsWindows() ? module + ".dll" : $"lib{module}.so");

    static string? Build(string library, [CallerFilePath] string here = "")
    {
        var source = Path.Combine(Path.GetDirectoryName(here)!, "small_module.c");
        string[] options = ["-shared", "-fPIC", "-fvisibility=hidden", "-o", library, source];
        try
        {
            using var compiler = Process.Start(new ProcessStartInfo("gcc", options) { RedirectStandardError = true })!;
            var errors = compiler.StandardError.ReadToEnd();
            compiler.WaitForExit();
            return compiler.ExitCode == 0 ? null : throw new InvalidOperationException(errors);
        }
        catch (System.ComponentModel.Win32Exception)
        {
            return "No C compiler: install gcc to test the binding against a real library.";
        }
    }
}
