using System.Text;

namespace Mirevo.Protocol;

/// <summary>
/// The key under which every link begins, until the server hands out one of its own. It is no secret. Client and server
/// must agree: an installation that talks to other servers sets <c>Mirevo.LinkKey</c> in its runtime configuration.
/// </summary>
public static class DefaultKey
{
    const string SettingName = "Mirevo.LinkKey";

    public static byte[] Value { get; } = Read();

    static byte[] Read()
    {
        var key = Encoding.UTF8.GetBytes(AppContext.GetData(SettingName) as string ?? "Qm7vRt2pLx9wZk4s");
        return key.Length == CsMsgCryptor.KeyLength
            ? key
            : throw new InvalidOperationException($"The setting {SettingName} must have {CsMsgCryptor.KeyLength} characters.");
    }
}
