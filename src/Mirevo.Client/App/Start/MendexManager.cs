using System.Reflection;
using System.Runtime.CompilerServices;
using System.Security.Cryptography;

namespace Mirevo.Client.App;

/// <summary>
/// Loads hot fixes for exactly this version of the program: assemblies whose module initialisers replace faulty parts. Runs at the
/// start and after every resource update. Only files signed by the maker are loaded.
/// </summary>
[AutoCreateSingleton]
public class MendexManager : Singleton<MendexManager>
{
    public const string MainPatchName = "Main_IL";
    public const string PluginPatchName = "Plugin_IL";

    /// <summary>Length of the P-256 signature at the end of each file.</summary>
    const int SignatureLength = 64;

    /// <summary>The maker's public key in base 64, set by the build. Without it no file is accepted.</summary>
    internal static string PublicKey { get; set; } =
        typeof(MendexManager).Assembly.GetCustomAttributes<AssemblyMetadataAttribute>()
            .FirstOrDefault(entry => entry.Key == "PatchKey")?.Value ?? "";

    /// <summary>The version of the last loaded patch.</summary>
    public string PatchInfo { get; private set; } = "";

    /// <summary>The error of the last patch that failed to load.</summary>
    public string InjectException { get; private set; } = "";

    public override void Initialize() => When(ResUtility.ResUpdateCallback, StartPatch);

    public void StartPatch()
    {
        var version = AppUtil.GetAppVersion();
        Load(MainPatchName, version);
        Load(PluginPatchName, version);
    }

    void Load(string patch, string version)
    {
        var name = $"{patch}_{version}.bytes";
        var file = Utility.SafeReadAllBytes($"{ResUtility.LocalizedDataPath}IL/{name}") ?? Utility.ReadStreamingAssetsBytes("IL/" + name);
        if (file is not { Length: > SignatureLength })
        {
            DebugLogger.Log(name + " not Exists");
            return;
        }
        var program = file.AsSpan(..^SignatureLength);
        if (!IsSigned(program, file.AsSpan(^SignatureLength..)))
        {
            Log.Warning($"The patch {name} is not signed by the maker and was skipped. Sign it with tools/sign-patch.cs.");
            return;
        }
        try
        {
            RuntimeHelpers.RunModuleConstructor(Assembly.Load(program.ToArray()).ManifestModule.ModuleHandle);
            PatchInfo = version;
        }
        catch (Exception exception)
        {
            InjectException = exception.ToString();
            Log.Exception(exception, $"patch {name}");
        }
    }

    static bool IsSigned(ReadOnlySpan<byte> program, ReadOnlySpan<byte> signature)
    {
        if (PublicKey == "")
            return false;
        using var key = ECDsa.Create();
        key.ImportSubjectPublicKeyInfo(Convert.FromBase64String(PublicKey), out _);
        return key.VerifyData(program, signature, HashAlgorithmName.SHA256);
    }
}
