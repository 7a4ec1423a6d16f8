namespace Mirevo.Desktop;

/// <summary>Space stops a fight that is shown alone, "." takes one step, 1 to 4 set its speed, Tab shows it from the other side.</summary>
sealed class FightKeys : Component
{
    const KeyCode Step = (KeyCode)'.';

    static readonly float[] _speeds = [.1f, .5f, 1, 4];

    float _speed = 1;
    bool _isStopped;

    protected override void HookUpdate()
    {
        for (var i = 0; i < _speeds.Length; i++)
            if (Input.WasPressed(KeyCode.Digit1 + i))
                _speed = _speeds[i];
        if (Input.WasPressed(KeyCode.Space))
            _isStopped = !_isStopped;
        if (Input.WasPressed(KeyCode.Tab) && BattleLogicHelper.LockPlayer is { } player)
            Turn((int)player.ID);
        Time.Scale = _isStopped && !Input.WasPressed(Step) ? 0 : _speed;
    }

    /// <summary>Everything that moves takes its new place with its next step.</summary>
    static void Turn(int board)
    {
        ref var client = ref BattleWorld.instance!.battleClientData;
        client.playerInvertMap[board] = !client.IsInverted(board);
    }
}
