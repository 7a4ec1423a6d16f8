/*
 * Passes each kind of record to its own RecordFile, which drops lines while it is closed. Frame
 * sync and resource records therefore need their Open method first, and the matching Flush method
 * closes them again. Opening creates the file anew, so what an earlier run of the same record
 * wrote is lost.
 */
namespace Mirevo.Client.Framework;

/// <summary>Optional logs for frame sync and resource references. They are written to the cache folder.</summary>
public static partial class DebugLogger
{
    /// <summary>
    /// Live, so each line reaches the file at once; the other records are buffered and complete
    /// only after closing.
    /// </summary>
    static readonly RecordFile _logFileWriter = new("EditorLog.txt", isLive: true);
    static readonly RecordFile _frameSyncRecorder = new("FrameSyncRecord.txt");
    static readonly RecordFile _ctxSyncRecorder = new("CtxFrameSyncRecord.txt");
    static readonly RecordFile _resRefRecorder = new("ResRefRecord.txt");

    /// <summary>Opens its file by itself.</summary>
    public static void EditorLogToFile(string format, params object?[] args)
    {
        // Does nothing if the file is already open. After Flush, the next call starts an empty
        // file.
        _logFileWriter.Open(Utility.CachePath);
        _logFileWriter.Write(format, args);
    }

    public static void OpenFrameSyncRecorder()
    {
        _frameSyncRecorder.Open(Utility.CachePath);
        _ctxSyncRecorder.Open(Utility.CachePath);
    }

    public static void FrameSyncRecord(string format, params object?[] args) => _frameSyncRecorder.Write(format, args);

    /// <summary>
    /// int.MaxValue sets no limit, so all callers are listed.
    /// </summary>
    public static void FrameSyncRecordWithStack(string format, params object?[] args) =>
        _frameSyncRecorder.WriteWithStack(int.MaxValue, format, args);

    /// <summary>
    /// Frames of the logger itself are skipped before counting: 2 gives the message and the two
    /// nearest callers, 0 the message alone.
    /// </summary>
    public static void FrameSyncRecordWithStack(int stackCount, string format, params object?[] args) =>
        _frameSyncRecorder.WriteWithStack(stackCount, format, args);

    public static void ContextFrameSyncRecord(string format, params object?[] args) => _ctxSyncRecorder.Write(format, args);

    public static void ContextFrameSyncRecordWithStack(string format, params object?[] args) =>
        _ctxSyncRecorder.WriteWithStack(int.MaxValue, format, args);

    public static void ContextFrameSyncRecordWithStack(int stackCount, string format, params object?[] args) =>
        _ctxSyncRecorder.WriteWithStack(stackCount, format, args);

    /// <summary>
    /// Closes both files that OpenFrameSyncRecorder opened, and does nothing for one that isn't
    /// open.
    /// </summary>
    public static void FlushFrameSync()
    {
        _frameSyncRecorder.Close();
        _ctxSyncRecorder.Close();
    }

    public static void OpenResRefRecorder() => _resRefRecorder.Open(Utility.CachePath);

    public static void ResRefRecord(string format, params object?[] args) => _resRefRecorder.WriteWithStack(int.MaxValue, format, args);

    public static void FlushResRef() => _resRefRecorder.Close();

    /// <summary>Closes all records.</summary>
    public static void Flush()
    {
        _logFileWriter.Close();
        FlushFrameSync();
        FlushResRef();
    }
}
