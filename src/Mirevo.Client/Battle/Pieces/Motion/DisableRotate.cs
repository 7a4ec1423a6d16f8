namespace Mirevo.Client.Battle;

/// <summary>On an effect that does not turn with its figure.</summary>
public class DisableRotate : Component;
