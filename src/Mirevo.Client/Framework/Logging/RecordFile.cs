using System.Diagnostics;

namespace Mirevo.Client.Framework;

/// <summary>A log file. Nothing is written while it is closed.</summary>
/// <param name="isLive">Writes each line to the file immediately, so it can be watched.</param>
sealed class RecordFile(string name, bool isLive = false)
{
    StreamWriter? _writer;

    public bool IsOpen => _writer != null;

    /// <summary>Creates an empty file in a folder, unless it is already open.</summary>
    public void Open(string folder)
    {
        if (_writer != null)
            return;
        Directory.CreateDirectory(folder);
        _writer = File.CreateText($"{folder}/{name}");
        _writer.AutoFlush = isLive;
    }

    public void Write(string line) => _writer?.WriteLine(line);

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
        _writer?.Dispose();
        _writer = null;
    }
}
