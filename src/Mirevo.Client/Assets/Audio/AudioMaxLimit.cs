namespace Mirevo.Client.Assets;

/// <summary>Limits how often a sound can be started within a time span.</summary>
sealed class AudioMaxLimit(int count, float span)
{
    /// <summary>Start times, oldest first.</summary>
    readonly Queue<double> starts = new(count);

    public string ClipName { get; private set; } = "";

    /// <summary>Resets it for another sound.</summary>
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
