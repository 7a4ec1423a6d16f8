using System.Diagnostics.CodeAnalysis;

namespace Mirevo.Client.Framework;

/// <summary>Safely joins a folder with a name from outside, such as a server's list, an archive or a message.</summary>
public static class SafePath
{
    /// <returns>False if the name is empty or would lead out of the folder.</returns>
    public static bool TryJoin(string folder, string? name, [NotNullWhen(true)] out string? path)
    {
        path = null;
        if (string.IsNullOrWhiteSpace(name) || name.Contains('\0'))
            return false;
        name = name.Replace('\\', '/'); // "\" only separates folders on some systems
        if (Path.IsPathRooted(name) || name.Contains(':'))
            return false;

        var root = Path.GetFullPath(folder);
        var joined = Path.GetFullPath(name, root);
        if (!joined.StartsWith(Path.TrimEndingDirectorySeparator(root) + Path.DirectorySeparatorChar, StringComparison.Ordinal))
            return false;
        path = joined;
        return true;
    }
}
