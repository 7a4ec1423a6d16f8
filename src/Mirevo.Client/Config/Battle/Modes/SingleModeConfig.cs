namespace Mirevo.Client.Config;

/// <summary>Rules for matches in which everyone plays for themselves. There are none yet.</summary>
public class SingleModeConfig;
