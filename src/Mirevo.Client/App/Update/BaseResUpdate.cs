namespace Mirevo.Client.App;

/// <summary>Progress of a resource update, also as text.</summary>
public abstract class BaseResUpdate
{
    const float Megabyte = 1 << 20;

    protected ResUpdateStatus _CurrentStatus;

    // Bytes.
    protected long _TotalSize;
    protected long _TotalDownLoadSize;
    protected long _DownLoadSize;
    protected long _CurrentDownSize;

    // Seconds of real time.
    protected double _StartDownLoadTime;
    protected double _LastDownLoadTime;

    /// <summary>From 0 to 1.</summary>
    public float DownLoadRate => _TotalSize == 0 ? 0 : (_TotalDownLoadSize + _DownLoadSize) / (float)_TotalSize;

    public string DescTotalSize => $"{_TotalSize / Megabyte:0.00}M";

    public virtual void Pause() { }

    public virtual void Error() { }

    public virtual void ReConnect() { }

    /// <param name="NeedTitle">True for a full line of text, false for a short form.</param>
    public string DescDownLoadRate(bool NeedTitle) => NeedTitle ? $"{100 * DownLoadRate:0.0}%" : $"{100 * DownLoadRate:0}<size=12>%</size>";

    /// <inheritdoc cref="DescDownLoadRate"/>
    public string DescDownLoadSpeed(bool NeedTitle)
    {
        var speed = _CurrentDownSize / Megabyte / Math.Max(.001, Time.Real - _StartDownLoadTime + _LastDownLoadTime);
        return NeedTitle ? $"<color=#03cb1b>{speed:0.0}m/s</color>" : $"{speed:0.0}\n<size=12>m/s</size>";
    }
}
