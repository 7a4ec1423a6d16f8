namespace Mirevo.Client.Framework;

/// <summary>Marks controls that keep presses from whatever lies behind them.</summary>
public class UIInputBlock : Component;
