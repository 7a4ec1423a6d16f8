using System.Collections;

namespace Mirevo.Client.Battle;

/// <summary>Conditions that have to be met one after another.</summary>
public class GuideMultiCheck
{
    /// <summary>The first of them is being waited for.</summary>
    public readonly List<IGuideCheck> StartChecks = [];

    public readonly List<IGuideCheck> OverChecks = [];

    public bool IsOver { get; private set; }

    public IEnumerator Run(List<IGuideCheck> checks)
    {
        IsOver = false;
        OverChecks.Clear();
        StartChecks.Clear();
        StartChecks.AddRange(checks);
        while (StartChecks is [var next, ..])
        {
            yield return next.Check();
            if (StartChecks.Count == 0)
                yield break; // cleared meanwhile
            StartChecks.RemoveAt(0);
            OverChecks.Add(next);
        }
        IsOver = true;
    }

    public void Clear()
    {
        foreach (var check in StartChecks)
            check.Clear();
        StartChecks.Clear();
        OverChecks.Clear();
    }
}
