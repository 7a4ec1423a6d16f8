using System.Text;

namespace Mirevo.Client.Framework;

/// <summary>The toolbox of the whole client, a file for each trade.</summary>
public static partial class Utility
{
    /// <summary>Cuts the path before its last dot, be it in a folder's name, and appends the suffix.</summary>
    public static string ReplaceSuffix(string path, string suffix)
    {
        var dot = path.LastIndexOf('.');
        return (dot < 0 ? path : path[..dot]) + suffix;
    }

    /// <returns>Null when the file is missing or can't be read.</returns>
    public static string? SafeReadAllText(string path, Encoding? encoding = null) =>
        TryRead(path, () => File.ReadAllText(path, encoding ?? Encoding.UTF8));

    /// <returns>Null when the file is missing or can't be read.</returns>
    public static byte[]? SafeReadAllBytes(string path) => TryRead(path, () => File.ReadAllBytes(path));

    /// <summary>The same: packaged files lie beside the program like all others.</summary>
    public static byte[]? SafeReadAllBytesEx(string path) => SafeReadAllBytes(path);

    /// <returns>Null when the file is missing or damaged, which is logged.</returns>
    public static Bundle? SafeReadAssetBundle(string path)
    {
        if (File.Exists(path))
            return Bundle.Open(path);
        Log.Error("4    cant find url ==" + path);
        return null;
    }

    /// <returns>No lines when the file is missing. Other failures reach the caller.</returns>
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

    /// <returns>False when it failed, which is reported; the file is as it was then.</returns>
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

    /// <summary>Appends a line. Failures reach the caller.</summary>
    public static void WriteFile(string Path, string Strings) => File.AppendAllText(Path, Strings + Environment.NewLine);

    /// <returns>False when it failed, which is reported. A missing file is no failure.</returns>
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

    /// <summary>Without <paramref name="b_override"/> an existing file stays. Failures reach the caller.</summary>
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
            DebugLogger.LogError("srcFile is not exist==" + srcFile);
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
            return null; // callers ask for what may or may not be there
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
