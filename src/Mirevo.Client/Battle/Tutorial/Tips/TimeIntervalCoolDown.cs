namespace Mirevo.Client.Battle;

/// <summary>A pause of some seconds.</summary>
public class TimeIntervalCoolDown : ICoolDown
{
    [Authored] float _secondInterval = 1;

    double _end;

    public bool IsCoolDown => Time.Now >= _end;

    public void StartCooling() => _end = Time.Now + _secondInterval;

    public void Initialize() => _end = 0;

    public void UnInitialize() { }
}
