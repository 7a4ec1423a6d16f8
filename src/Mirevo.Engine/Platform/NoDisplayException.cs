namespace Mirevo.Engine;

/// <summary>The machine can't show the game. The message is a plain sentence for the player.</summary>
public sealed class NoDisplayException(string message) : Exception(message);
