namespace Mirevo.Client.Battle;

/// <summary>Hears of one kind of battle event.</summary>
public interface IEventHandler<T> where T : struct
{
    /// <summary>All handlers get the same event, so they see what earlier ones changed in it.</summary>
    void OnProcess(ref T eventData);
}
