namespace Mirevo.Client.UI;

/// <summary>Marks controls that block presses for everything behind them.</summary>
public class UIInputBlock : Component;
