namespace Mirevo.MatchSim;

/// <summary>Somebody who plays a seat as people do: with commands, while the computer plays the others.</summary>
interface IPerson
{
    /// <summary>Plays a build phase.</summary>
    void Play();

    /// <summary>Has a last look at what the others did meanwhile.</summary>
    void LookAgain()
    {
    }
}
