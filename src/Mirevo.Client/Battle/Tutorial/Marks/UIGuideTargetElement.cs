namespace Mirevo.Client.Battle;

/// <summary>Marks a control that lessons point at.</summary>
public class UIGuideTargetElement : Component;
