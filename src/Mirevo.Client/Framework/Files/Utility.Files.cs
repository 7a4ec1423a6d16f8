using System.Text;

namespace Mirevo.Client.Framework;

/// <summary>Helper methods for the whole client, grouped into one file per topic.</summary>
public static partial class Utility
{
    /// <summary>Replaces everything after the last dot, even if that dot is in a folder's name.</summary>
    public static string ReplaceSuffix(string path, string suffix)
    {
        var dot = path.LastIndexOf('.');
        return (dot < 0 ? path : path[..dot]) + suffix;
    }

    /// <returns>Null if the file is missing or can't be read.</returns>
    public static string? SafeReadAllText(string path, Encoding? encoding = null) =>
        TryRead(path, () => File.ReadAllText(path, encoding ?? Encoding.UTF8));

    /// <returns>Null if the file is missing or can't be read.</returns>
    public static byte[]? SafeReadAllBytes(string path) => TryRead(path, () => File.ReadAllBytes(path));

    /// <summary>The same as <see cref="SafeReadAllBytes"/>, because packaged files are normal files here.</summary>
    public static byte[]? SafeReadAllBytesEx(string path) => SafeReadAllBytes(path);

    /// <returns>Null if the file is missing or damaged, which is logged.</returns>
    public static Bundle? SafeReadAssetBundle(string path)
    {
        if (File.Exists(path))
            return Bundle.Open(path);
        Log.Error("4    cant find url ==" + path);
        return null;
    }

    /// <returns>Empty if the file is missing. Throws on other errors.</returns>
    public static string[] SafeReadAllLines(string path, Encoding? encoding = null) =>
        File.Exists(path) ? File.ReadAllLines(path, encoding ?? Encoding.UTF8) : EmptyArray<string>.Get;

    public static string[] SafeReadAllLines(byte[] datas, Encoding? encoding = null)
    {
        var lines = new List<string>();
        using var reader = new StreamReader(new MemoryStream(datas), encoding ?? Encoding.UTF8);
        while (reader.ReadLine() is { } line)
            lines.Add(line);
        return [.. lines];
    }

    /// <returns>False if it failed, which is reported. The file doesn't change then.</returns>
    public static bool SafeWriteAllText(string path, string? text, Encoding? encoding = null) =>
        TryWrite(path, stream => WriteText(stream, encoding, writer => writer.Write(text)));

    /// <inheritdoc cref="SafeWriteAllText"/>
    public static bool SafeWriteAllLines(string path, IEnumerable<string> lines, Encoding? encoding = null) =>
        TryWrite(path, stream => WriteText(stream, encoding, writer =>
        {
            foreach (var line in lines)
                writer.WriteLine(line);
        }));

    /// <inheritdoc cref="SafeWriteAllText"/>
    public static bool SafeWriteAllBytes(string path, byte[] bytes) => TryWrite(path, stream => stream.Write(bytes));

    /// <summary>Appends a line. Throws if that fails.</summary>
    public static void WriteFile(string Path, string Strings) => File.AppendAllText(Path, Strings + Environment.NewLine);

    /// <returns>False if it failed, which is reported. A missing file isn't an error.</returns>
    public static bool SafeDeleteFile(string path)
    {
        try
        {
            if (File.Exists(path))
                File.Delete(path);
            return true;
        }
        catch (Exception exception)
        {
            LogHandler.Instance.AddException(exception);
            return false;
        }
    }

    /// <summary>Only replaces an existing file with <paramref name="b_override"/>. Throws if copying fails.</summary>
    public static void SafeCopyFile(string srcFile, string destFile, bool b_override)
    {
        if (CanPut(srcFile, destFile, b_override))
            WholeFile.Copy(srcFile, destFile);
    }

    /// <inheritdoc cref="SafeCopyFile"/>
    public static void SafeMoveFile(string srcFile, string destFile, bool b_override)
    {
        if (CanPut(srcFile, destFile, b_override))
            File.Move(srcFile, destFile, b_override);
    }

    static bool CanPut(string srcFile, string destFile, bool b_override)
    {
        if (!File.Exists(srcFile))
        {
            Log.Error($"{srcFile} can't be copied or moved: it doesn't exist.");
            return false;
        }
        EnsureParentFolder(destFile);
        return b_override || !File.Exists(destFile);
    }

    static T? TryRead<T>(string path, Func<T> read) where T : class
    {
        try
        {
            return File.Exists(path) ? read() : null;
        }
        catch (Exception)
        {
            return null; // not an error: callers also use this to check whether a file exists
        }
    }

    static bool TryWrite(string path, Action<Stream> write)
    {
        if (!EnsureParentFolder(path))
            return false;
        try
        {
            WholeFile.Write(path, write);
            return true;
        }
        catch (Exception exception)
        {
            LogHandler.Instance.AddException(exception);
            return false;
        }
    }

    static void WriteText(Stream stream, Encoding? encoding, Action<StreamWriter> write)
    {
        using var writer = new StreamWriter(stream, encoding ?? new UTF8Encoding(encoderShouldEmitUTF8Identifier: false), leaveOpen: true);
        write(writer);
    }
}
