namespace Mirevo.Client.Battle;

/// <summary>Explains things during a match, the first times they matter.</summary>
[Pending]
public class TipsManager : ComponentSingleton<TipsManager>;
