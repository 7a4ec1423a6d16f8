namespace Mirevo.Client.Framework;

public static partial class Utility
{
    /// <summary>Makes the folder and its parents. A failure is logged.</summary>
    public static bool EnsureFolder(string path)
    {
        try
        {
            Directory.CreateDirectory(path);
            return true;
        }
        catch (Exception exception)
        {
            Log.Error($"{exception}");
            return false;
        }
    }

    /// <returns>False when the path has no parent or the folder can't be made.</returns>
    public static bool EnsureParentFolder(string path) => path != "" && Path.GetDirectoryName(Path.GetFullPath(path)) is { } parent && EnsureFolder(parent);

    /// <summary>With all that is in it. Failures reach the caller.</summary>
    public static bool DeleteFolder(string path)
    {
        if (Directory.Exists(path))
            Directory.Delete(path, recursive: true);
        return true;
    }

    /// <summary>Copies what is in the folder over what is in the other one.</summary>
    /// <param name="exclude">A file whose new path contains one of these words is not copied, and an old copy of it is deleted.</param>
    /// <returns>False when the folder is missing or something failed on the way.</returns>
    public static bool SafeCopyFolder(string srcFolder, string destFolder, IReadOnlyCollection<string>? exclude = null)
    {
        if (!Directory.Exists(srcFolder) || !EnsureFolder(destFolder))
            return false;
        try
        {
            foreach (var entry in Directory.GetFileSystemEntries(srcFolder))
            {
                var dest = $"{destFolder}/{Path.GetFileName(entry)}";
                if (Directory.Exists(entry))
                {
                    if (!SafeCopyFolder(entry, dest, exclude))
                        return false;
                }
                else if (ContainsAny(dest, exclude))
                {
                    SafeDeleteFile(dest);
                }
                else
                {
                    WholeFile.Copy(entry, dest);
                }
            }
            return true;
        }
        catch (Exception)
        {
            return false;
        }
    }

    /// <summary>Adds all files below a folder whose paths contain none of the words.</summary>
    public static void SafeRecursive(string dirpath, IReadOnlyCollection<string> exceptWords, ref List<string> filesPath)
    {
        if (!Directory.Exists(dirpath))
            return;
        foreach (var file in Directory.EnumerateFiles(dirpath, "*", SearchOption.AllDirectories))
            if (!ContainsAny(file, exceptWords))
                filesPath.Add(file);
    }

    static bool ContainsAny(string path, IReadOnlyCollection<string>? words) =>
        words != null && words.Any(word => path.Contains(word, StringComparison.Ordinal));
}
