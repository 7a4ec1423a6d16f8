namespace Mirevo.Client.Battle;

/// <summary>A filter of any kind of event.</summary>
interface IBattleEventFilter : IDisposable
{
    /// <summary>Delivers what waits.</summary>
    void Update();
}
