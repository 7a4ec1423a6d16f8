namespace Mirevo.Client.Economy;

/// <summary>A package of a group buy, and how many were bought.</summary>
public sealed class GrouponTaskInfo(GroupPayItem row, ChargeData package)
{
    static readonly float[] _progressLv = [.07f, .5f, 1];

    public ChargeData Package => package;

    public uint Type => row.Type;

    /// <summary>Gifts for numbers of buyers, the lowest first.</summary>
    public IReadOnlyList<GroupStep> Steps { get; } =
        [new(row.PayNum1, row.Awards1), new(row.PayNum2, row.Awards2), new(row.PayNum3, row.Awards3)];

    public int SelfBoughtNumber, SelfGotNumber;

    /// <summary>By everybody.</summary>
    public int GrouponNumber;

    /// <summary>How far the bar is filled, from 0 to 1.</summary>
    public float SliderProgress
    {
        get
        {
            var before = 0f;
            for (var i = 0; i < Steps.Count; i++)
            {
                if (GrouponNumber <= Steps[i].Buyers)
                    return before + (float)GrouponNumber / Math.Max(1, Steps[i].Buyers) * (_progressLv[i] - before);
                before = _progressLv[i];
            }
            return 1;
        }
    }

    /// <summary>A package was paid, but not taken yet.</summary>
    public bool CanGet => SelfGotNumber < SelfBoughtNumber;

    public long Left => Math.Max(0, (long)row.Limits - SelfBoughtNumber);

    public bool HasProgressAwardCanGot => Steps.Any(IsWaiting);

    /// <summary>Where a gift stands along the bar, from 0 to 1.</summary>
    public static float PlaceOf(int step) => _progressLv[step];

    /// <summary>Only for players who have bought the package.</summary>
    public bool IsWaiting(GroupStep step) => SelfBoughtNumber > 0 && !step.IsGot && GrouponNumber >= step.Buyers;
}

public sealed class GroupStep(uint buyers, IEnumerable<Award> awards)
{
    public uint Buyers => buyers;

    public IReadOnlyList<Award> Awards { get; } = [.. awards];

    public bool IsGot;
}
