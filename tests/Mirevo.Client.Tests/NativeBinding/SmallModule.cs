using System.Diagnostics;
using System.Reflection;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Runtime.Loader;

namespace Mirevo.Client.Tests.NativeBinding;

/// <summary>Builds a small C library and puts it in the place of two battle modules.</summary>
public sealed class SmallModule : IDisposable
{
    static readonly string[] _names = ["MVBattleExporterModule", "MVConfigModule"];

    readonly AssemblyLoadContext _program = AssemblyLoadContext.GetLoadContext(typeof(NativeModule).Assembly)!;
    readonly TestFolder _folder = new(); // beside the program, others that run at the same time would find it
    readonly string? _problem;

    public SmallModule()
    {
        foreach (var name in _names)
            _problem ??= Build(FileOf(name));
        _program.ResolvingUnmanagedDll += Load;
    }

    /// <summary>Skips the test on a machine without a C compiler.</summary>
    public void Need() => Assert.SkipWhen(_problem is not null, _problem ?? "");

    public void Dispose()
    {
        _program.ResolvingUnmanagedDll -= Load;
        _folder.Dispose();
    }

    nint Load(Assembly assembly, string name) =>
        _names.Contains(name) && NativeLibrary.TryLoad(FileOf(name), out var library) ? library : 0;

    string FileOf(string module) => Path.Combine(_folder.Path, module);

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
