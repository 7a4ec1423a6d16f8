namespace Mirevo.Client.Framework;

/// <summary>The tabs of a window.</summary>
public class TabButtonGroup : TabRow<TabButton>;
