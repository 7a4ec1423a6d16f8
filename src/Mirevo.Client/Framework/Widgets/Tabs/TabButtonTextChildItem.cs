namespace Mirevo.Client.Framework;

/// <summary>One that is a text only.</summary>
public class TabButtonTextChildItem : TabButtonChildItem;
