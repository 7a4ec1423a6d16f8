namespace Mirevo.Client.UI;

/// <summary>The tabs of a window.</summary>
public class TabButtonGroup : TabRow<TabButton>;
