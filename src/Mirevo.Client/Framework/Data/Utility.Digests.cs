using System.Security.Cryptography;
using System.Text;

namespace Mirevo.Client.Framework;

/// <summary>Hashes for comparing files. Not suitable for security.</summary>
public static partial class Utility
{
    /// <returns>Upper case.</returns>
    public static string GetMd5(byte[] bytes) => Convert.ToHexString(MD5.HashData(bytes));

    /// <returns>Upper case.</returns>
    public static string GetMd5(string orgStr) => GetMd5(Encoding.UTF8.GetBytes(orgStr));

    /// <returns>Lower case.</returns>
    public static string md5bytes(byte[] buff)
    {
        try
        {
            return Convert.ToHexStringLower(MD5.HashData(buff));
        }
        catch (Exception exception)
        {
            throw new Exception("md5file() fail, error:" + exception.Message, exception);
        }
    }
}
