// Signs a repair of the program: dotnet run tools/sign-patch.cs -- <key.pem> <patch.dll> <file to write>
// The key is made when there is none. What is printed belongs into the build of the game: -p:PatchKey=…
using System.Security.Cryptography;

if (args is not [var keyFile, var patch, var signed])
{
    Console.Error.WriteLine("Name the key, the patch and the file to write.");
    return 2;
}
using var key = ECDsa.Create(ECCurve.NamedCurves.nistP256);
if (File.Exists(keyFile))
    key.ImportFromPem(File.ReadAllText(keyFile));
else
    File.WriteAllText(keyFile, key.ExportECPrivateKeyPem());
var program = File.ReadAllBytes(patch);
File.WriteAllBytes(signed, [.. program, .. key.SignData(program, HashAlgorithmName.SHA256)]);
Console.WriteLine(Convert.ToBase64String(key.ExportSubjectPublicKeyInfo()));
return 0;
