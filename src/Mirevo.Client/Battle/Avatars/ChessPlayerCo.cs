namespace Mirevo.Client.Battle;

/// <summary>Runs the routines of an avatar for as long as its figure is there.</summary>
public class ChessPlayerCo : Component;
