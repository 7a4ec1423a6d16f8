namespace Mirevo.Client.Framework;

public static partial class Utility
{
    /// <summary>Creates the folder and its parents. Logs errors.</summary>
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

    /// <returns>False if the path has no parent or the folder can't be created.</returns>
    public static bool EnsureParentFolder(string path) =>
        path != "" && Path.GetDirectoryName(Path.GetFullPath(path)) is { } parent && EnsureFolder(parent);

    /// <summary>Deletes the folder and everything in it. Throws if that fails.</summary>
    public static bool DeleteFolder(string path)
    {
        if (Directory.Exists(path))
            Directory.Delete(path, recursive: true);
        return true;
    }

    /// <summary>Copies the contents of a folder into another, replacing existing files.</summary>
    /// <param name="exclude">A file whose new path contains one of these words is not copied, and an old copy of it is deleted.</param>
    /// <returns>False if the folder is missing or something couldn't be copied.</returns>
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
