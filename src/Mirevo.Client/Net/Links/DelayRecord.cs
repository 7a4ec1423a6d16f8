/*
 * Keeps the last five delays in a ring for the average, while the smallest and largest cover
 * everything since the last reset.
 */
namespace Mirevo.Client.Net;

/// <summary>Round trips of one connection, in milliseconds.</summary>
public class DelayRecord
{
    /// <summary>Longer delays are cut to this value.</summary>
    public const int CalcDelayMaxLimit = 1000;
    const int _delayRecordCnt = 5;

    readonly int[] _delayDatas = new int[_delayRecordCnt];
    int _samples;

    public float Last { get; private set; }
    public float Min { get; private set; }
    public float Max { get; private set; }

    /// <summary>Of the last samples.</summary>
    public float Average
    {
        get
        {
            // Counts only filled slots: after 40 and 60 the average is 50, not 20.
            var count = Math.Min(_samples, _delayRecordCnt);
            var sum = 0;
            for (var i = 0; i < count; i++)
                sum += _delayDatas[i];
            return count == 0 ? 0 : (float)sum / count;
        }
    }

    public void Add(double milliseconds)
    {
        var delay = (int)Math.Clamp(milliseconds, 0, CalcDelayMaxLimit);
        Last = delay;
        // The first sample sets both bounds, since Min would otherwise stay at its initial 0.
        Min = _samples == 0 ? delay : Math.Min(Min, delay);
        Max = _samples == 0 ? delay : Math.Max(Max, delay);
        // The sixth sample goes to slot 5 % 5 = 0, over the oldest.
        _delayDatas[_samples++ % _delayRecordCnt] = delay;
    }

    public void Reset()
    {
        _samples = 0;
        Last = Min = Max = 0;
    }
}
