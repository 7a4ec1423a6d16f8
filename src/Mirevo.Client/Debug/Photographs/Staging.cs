namespace Mirevo.Client.Debug;

/// <summary>What photographs change about the game, until they are done or given up.</summary>
sealed class Staging : IDisposable
{
    readonly List<Node> _hidden = [];
    readonly List<Component> _switchedOff = [];
    readonly float _timeScale = Time.Scale;
    readonly bool _wasPaused = BattleLogicHelper.IsPause;

    /// <param name="timeScale">Shortens what has to be waited for.</param>
    /// <param name="pausesMatch">Stops the clocks of a running match.</param>
    public Staging(float timeScale = 1, bool pausesMatch = false)
    {
        Time.Scale = timeScale;
        if (pausesMatch)
            BattleLogicHelper.IsPause = true;
    }

    public void Hide(Node? node)
    {
        if (node is not { ActiveSelf: true })
            return;
        node.SetActive(false);
        _hidden.Add(node);
    }

    public void SwitchOff(Component? component)
    {
        if (component is not { Enabled: true })
            return;
        component.Enabled = false;
        _switchedOff.Add(component);
    }

    public void Dispose()
    {
        Time.Scale = _timeScale;
        if (BattleLogicHelper.IsPause != _wasPaused)
            BattleLogicHelper.IsPause = _wasPaused;
        foreach (var node in _hidden)
            if (node != null)
                node.SetActive(true);
        foreach (var component in _switchedOff)
            if (component != null)
                component.Enabled = true;
    }
}
