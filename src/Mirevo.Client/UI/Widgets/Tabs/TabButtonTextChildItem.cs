namespace Mirevo.Client.UI;

/// <summary>A tab of the second row that is only a text.</summary>
public class TabButtonTextChildItem : TabButtonChildItem;
