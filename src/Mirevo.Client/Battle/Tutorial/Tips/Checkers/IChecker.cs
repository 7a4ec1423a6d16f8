namespace Mirevo.Client.Battle;

/// <summary>What has to be true for a tip.</summary>
[Authored]
public interface IChecker
{
    bool Check();

    /// <summary>It can't become true in this match.</summary>
    bool CheckImpossible() => false;

    /// <summary>Begins to count and to listen, until <see cref="UnInitialize"/>.</summary>
    void Initialize() { }

    void UnInitialize() { }
}
