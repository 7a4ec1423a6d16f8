using System.Reflection;
using System.Reflection.Emit;
using System.Security.Cryptography;

namespace Mirevo.Client.Tests.Login;

/// <summary>Repairs that are downloaded are code, and only the maker's may run.</summary>
[Collection(nameof(Game))]
public class PatchTests : IDisposable
{
    readonly TestFolder _folder = new();
    readonly GameContent _content = new();
    readonly ECDsa _maker = ECDsa.Create(ECCurve.NamedCurves.nistP256);

    public PatchTests()
    {
        Device.DataFolder = _folder.Path;
        MendexManager.PublicKey = Convert.ToBase64String(_maker.ExportSubjectPublicKeyInfo());
    }

    public void Dispose()
    {
        _content.Dispose();
        _folder.Dispose();
    }

    [Theory]
    [InlineData(true, false, true)]
    [InlineData(true, true, false)]
    [InlineData(false, false, false)]
    public void OnlyWhatTheMakerHasSignedIsLoaded(bool byMaker, bool isChanged, bool isLoaded)
    {
        var program = Program();
        using var stranger = ECDsa.Create(ECCurve.NamedCurves.nistP256);
        var signature = (byMaker ? _maker : stranger).SignData(program, HashAlgorithmName.SHA256);
        if (isChanged)
            program[^1] ^= 1;
        Utility.SafeWriteAllBytes($"{ResUtility.LocalizedDataPath}IL/{MendexManager.MainPatchName}_{AppUtil.GetAppVersion()}.bytes",
            [.. program, .. signature]);
        MendexManager.Instance.StartPatch();
        Assert.Equal(isLoaded, MendexManager.Instance.PatchInfo != "");
    }

    static byte[] Program()
    {
        var program = new PersistedAssemblyBuilder(new AssemblyName("Patch"), typeof(object).Assembly);
        program.DefineDynamicModule("Patch");
        using var file = new MemoryStream();
        program.Save(file);
        return file.ToArray();
    }
}
