using System.Reflection;
using System.Runtime.CompilerServices;
using System.Security.Cryptography;

namespace Mirevo.Client.App;

/// <summary>
/// Loads small repairs of the program for this very version: assemblies whose module initialisers put better parts in place. Read at the
/// start and after each update of the resources. Only files that the maker has signed are run.
/// </summary>
[AutoCreateSingleton]
public class MendexManager : Singleton<MendexManager>
{
    public const string MainPatchName = "Main_IL";
    public const string PluginPatchName = "Plugin_IL";

    /// <summary>Of the P-256 signature at the end of each file.</summary>
    const int SignatureLength = 64;

    /// <summary>The maker's key in base 64, as the build was given it. Without one no file is accepted.</summary>
    internal static string PublicKey { get; set; } =
        typeof(MendexManager).Assembly.GetCustomAttributes<AssemblyMetadataAttribute>().FirstOrDefault(entry => entry.Key == "PatchKey")?.Value ?? "";

    /// <summary>The version whose repair was loaded last.</summary>
    public string PatchInfo { get; private set; } = "";

    /// <summary>What went wrong with the last file that could not be loaded.</summary>
    public string InjectException { get; private set; } = "";

    public override void Initialize() => ResUtility.ResUpdateCallback += StartPatch;

    public override void Uninitialize() => ResUtility.ResUpdateCallback -= StartPatch;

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
            Log.Warning($"The patch {name} does not bear the maker's signature and is not used.");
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
            DebugLogger.LogError(exception);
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
