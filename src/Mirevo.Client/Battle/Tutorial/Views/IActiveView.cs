namespace Mirevo.Client.Battle;

/// <summary>
/// A part of the screen or a fact of the match, and how the tutorial wants it. As a change it brings that about, if it can.
/// </summary>
[Authored]
public interface IActiveView : IDateSet
{
    /// <summary>What is wanted.</summary>
    bool GetSetValue();

    /// <summary>What is.</summary>
    bool GetCurValue();
}
