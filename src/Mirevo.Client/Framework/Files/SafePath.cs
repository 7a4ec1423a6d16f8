using System.Diagnostics.CodeAnalysis;

namespace Mirevo.Client.Framework;

/// <summary>Joins a folder with a name that came from outside: a server's list, an archive, a message.</summary>
public static class SafePath
{
    /// <returns>False for an empty name and for one that would leave the folder.</returns>
    public static bool TryJoin(string folder, string? name, [NotNullWhen(true)] out string? path)
    {
        path = null;
        if (string.IsNullOrWhiteSpace(name) || name.Contains('\0'))
            return false;
        name = name.Replace('\\', '/'); // a folder on one system must not be a mere name on another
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
