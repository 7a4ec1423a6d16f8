using System.Diagnostics;

namespace Mirevo.Client.Framework;

/// <summary>A log file. Nothing is written while it is closed.</summary>
/// <param name="isLive">Writes each line to the file immediately, so it can be watched.</param>
sealed class RecordFile(string name, bool isLive = false)
{
    StreamWriter? writer;

    public bool IsOpen => writer != null;

    /// <summary>Creates an empty file in a folder, unless it is already open.</summary>
    public void Open(string folder)
    {
        if (writer != null)
            return;
        Directory.CreateDirectory(folder);
        writer = File.CreateText($"{folder}/{name}");
        writer.AutoFlush = isLive;
    }

    public void Write(string line) => writer?.WriteLine(line);

    public void Write(string format, object?[] args)
    {
        if (IsOpen)
            Write(args.Length == 0 ? format : string.Format(format, args));
    }

    /// <summary>Also writes the call stack.</summary>
    /// <param name="stackCount">Maximum number of lines.</param>
    public void WriteWithStack(int stackCount, string format, object?[] args)
    {
        if (!IsOpen)
            return;
        Write(format, args);
        var callers = new StackTrace().GetFrames()
            .Select(frame => frame.GetMethod())
            .SkipWhile(method => method?.DeclaringType == typeof(RecordFile) || method?.DeclaringType == typeof(DebugLogger));
        foreach (var caller in callers.Take(stackCount))
            Write($"   at {caller?.DeclaringType}.{caller?.Name}");
    }

    public void Close()
    {
        writer?.Dispose();
        writer = null;
    }
}
