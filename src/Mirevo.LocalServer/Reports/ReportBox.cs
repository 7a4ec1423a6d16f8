using System.Security.Cryptography;
using System.Text;
using System.Text.Json;

namespace Mirevo.LocalServer.Reports;

/// <summary>Takes what players report about others, one line for each in a file beside the saves.</summary>
sealed class ReportBox(ServerOptions options)
{
    const int KeySize = 2048;

    /// <summary>Of the file. The one before it is kept, too.</summary>
    const int MostBytes = 10 << 20;

    /// <summary>
    /// Clients get it at every login, so it needn't outlive the run and is stored nowhere. The first login would wait for it, so it is
    /// made beside the server's start.
    /// </summary>
    readonly Task<RSA> _key = Task.Run(Make);

    readonly Lock _file = new();

    public string PublicKey => _key.Result.ToXmlString(includePrivateParameters: false);

    /// <summary>Called by several threads.</summary>
    /// <param name="body">JSON around an encrypted JSON object of texts.</param>
    /// <returns>Whether it could be read and is kept.</returns>
    public bool Take(byte[] body)
    {
        try
        {
            var cipher = JsonSerializer.Deserialize<Dictionary<string, string?>>(body)?.GetValueOrDefault("cipherText") ?? "";
            var report = JsonSerializer.Deserialize<Dictionary<string, string?>>(Decrypt(Convert.FromBase64String(cipher)));
            if (report is null || string.IsNullOrEmpty(report.GetValueOrDefault("playerID")))
                return false;
            lock (_file)
                Write(JsonSerializer.Serialize(report) + "\n");
            return true;
        }
        catch (Exception error) when (error is JsonException or FormatException or CryptographicException)
        {
            return false;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            options.Log($"A report about a player could not be kept: {error.Message}");
            return false;
        }
    }

    void Write(string line)
    {
        var path = Path.Combine(options.DataFolder, "reports.jsonl");
        if (new FileInfo(path) is { Exists: true, Length: > MostBytes })
            File.Move(path, FileStore.CopyOf(path), overwrite: true);
        File.AppendAllText(path, line, Encoding.UTF8);
    }

    static RSA Make()
    {
        var key = RSA.Create(KeySize);
        key.ExportParameters(includePrivateParameters: false); // it is only made when it is first needed
        return key;
    }

    /// <summary>Long texts are encrypted in blocks of the key's length.</summary>
    byte[] Decrypt(byte[] cipher) =>
        [.. cipher.Chunk(KeySize / 8).SelectMany(block => _key.Result.Decrypt(block, RSAEncryptionPadding.Pkcs1))];
}
