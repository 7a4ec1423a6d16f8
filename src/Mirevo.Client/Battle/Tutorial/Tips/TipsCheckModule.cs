namespace Mirevo.Client.Battle;

/// <summary>One of the ways in which a tip can come up: when it is thought about, and what has to be true then.</summary>
[Authored]
public class TipsCheckModule
{
    public ITrigger? Trigger;
    public List<IChecker> Checkers = [];

    Action? _passed;

    /// <summary>All that has to be true is.</summary>
    public bool Fits => Checkers.TrueForAll(static checker => checker.Check());

    public void Initialize(Action passed)
    {
        if (Trigger is null || Checkers.Count == 0 || Checkers.Exists(static checker => checker.CheckImpossible()))
            return;
        _passed = passed;
        Trigger.Initialize();
        Checkers.ForEach(static checker => checker.Initialize());
        Trigger.OnTriggerCallback += OnTrigger;
    }

    public void UnInitialize()
    {
        if (_passed is null || Trigger is null)
            return;
        _passed = null;
        Trigger.OnTriggerCallback -= OnTrigger;
        Trigger.UnInitialize();
        Checkers.ForEach(static checker => checker.UnInitialize());
    }

    /// <summary>Conditions that aren't met now, and those that can't be in this match.</summary>
    internal IEnumerable<string> Obstacles(int number)
    {
        foreach (var (place, checker) in Checkers.Index())
        {
            if (!checker.Check())
                yield return $"NotPass Mod :{number}, Log :{place + 1}";
            if (checker.CheckImpossible())
                yield return $"Impossible Mod :{number}, Log :{place + 1}";
        }
    }

    void OnTrigger()
    {
        if (Fits)
            _passed?.Invoke();
    }
}
