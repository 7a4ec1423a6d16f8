namespace Mirevo.Client.Battle;

/// <summary>A pause after something has happened.</summary>
[Authored]
public interface ICoolDown
{
    /// <summary>The pause is over.</summary>
    bool IsCoolDown { get; }

    void StartCooling();

    void Initialize();

    void UnInitialize();
}
