/*
 * Joins and compares paths, creates scene nodes and hashes text. GetMD5String runs through
 * HashAlgorithmByString to ToHEXString, and ABPlatform names bundles by the result, so another
 * encoding or letter case would no longer match the stored names. Nothing is kept between calls.
 */
using System.Security.Cryptography;
using System.Text;

namespace Mirevo.Client.Assets;

/// <summary>Helpers for paths, MD5 and scene objects.</summary>
public static class ABTool
{
    public static string PathCombine(params string[] rPaths) => PathCombine('/', rPaths);

    /// <summary>Joins parts with a single separator and none at the end. Ignores empty parts.</summary>
    public static string PathCombine(char rDirectoryChar, params string[] rPaths)
    {
        var other = rDirectoryChar == '\\' ? '/' : '\\';
        var path = new StringBuilder();
        // For example, "a/", "/b", "" and "c\" become "a/b/c". Only one separator is cut from the
        // end of a part.
        for (var i = 0; i < rPaths.Length; i++)
        {
            var part = rPaths[i].Replace(other, rDirectoryChar);
            // An empty first part is kept, so "" and "a" give "/a".
            if (i > 0 && part == "")
                continue;
            if (i > 0 && part[0] != rDirectoryChar)
                path.Append(rDirectoryChar);
            path.Append(part.EndsWith(rDirectoryChar) ? part[..^1] : part);
        }
        return path.ToString();
    }

    /// <summary>
    /// Empty for a root, which has no parent.
    /// </summary>
    public static string GetParentPath(string rPath) => Path.GetDirectoryName(rPath) ?? "";

    /// <summary>
    /// Compares text after resolving relative parts, so case counts.
    /// </summary>
    public static bool PathIsSame(string rPath1, string rPath2) => Path.GetFullPath(rPath1) == Path.GetFullPath(rPath2);

    public static Node CreateSceneObject(Node? rParentGo, string rName, params Type[] rComps)
    {
        var node = new Node(rName, rParentGo);
        foreach (var component in rComps)
            node.Add(component);
        return node;
    }

    /// <returns>Lower case.</returns>
    public static string ToHEXString(this byte[] rSelf) => Convert.ToHexStringLower(rSelf);

    public static string HashAlgorithmByString(string rText, string rHashName, Encoding rEncoding)
    {
        // The name must be one that .NET knows, such as "MD5"; others throw.
        using var hash = IncrementalHash.CreateHash(new HashAlgorithmName(rHashName));
        hash.AppendData(rEncoding.GetBytes(rText));
        return hash.GetHashAndReset().ToHEXString();
    }

    public static string GetMD5String(string rText, Encoding rEncoding) => HashAlgorithmByString(rText, "MD5", rEncoding);

    public static string GetMD5String(string rText) => GetMD5String(rText, Encoding.UTF8);
}
