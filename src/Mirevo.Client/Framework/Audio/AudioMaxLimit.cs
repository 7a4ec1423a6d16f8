namespace Mirevo.Client.Framework;

/// <summary>How often one sound may begin: so many times within a span.</summary>
sealed class AudioMaxLimit(int count, float span)
{
    /// <summary>When it began, oldest first.</summary>
    readonly Queue<double> starts = new(count);

    public string ClipName { get; private set; } = "";

    /// <summary>Begins anew for another sound.</summary>
    public void Use(string clipName)
    {
        ClipName = clipName;
        starts.Clear();
    }

    public bool TryStart(double now)
    {
        if (starts.Count == count)
        {
            if (now - starts.Peek() < span)
                return false;
            starts.Dequeue();
        }
        starts.Enqueue(now);
        return true;
    }
}
