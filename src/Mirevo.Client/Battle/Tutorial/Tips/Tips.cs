namespace Mirevo.Client.Battle;

/// <summary>A hint that comes up when the player's situation calls for it.</summary>
public class Tips : Component
{
    public bool IsTipsEnable = true;

    /// <summary>The page of the help plus one. Also the number of its text.</summary>
    public int BookPageIndex;

    [Authored] List<TipsCheckModule> _modules = [];

    /// <summary>What has called it up.</summary>
    TipsCheckModule? _reason;

    /// <summary>Its reason is still there.</summary>
    public bool Fits => _reason is not { Fits: false };

    /// <param name="passed">Called whenever the tip fits.</param>
    public void Initialize(Action<Tips> passed)
    {
        if (IsTipsEnable)
            foreach (var module in _modules)
                module.Initialize(() =>
                {
                    _reason = module;
                    passed(this);
                });
    }

    public void UnInitialize()
    {
        foreach (var module in _modules)
            module.UnInitialize();
    }

    /// <summary>Tells the log which conditions keep it from coming up.</summary>
    public void CheckTips() =>
        DebugLogger.LogStep($"{this}\n{string.Join('\n', _modules.SelectMany(static (module, place) => module.Obstacles(place + 1)))}");

    public override string ToString() => $" Tips : {BookPageIndex}";
}
