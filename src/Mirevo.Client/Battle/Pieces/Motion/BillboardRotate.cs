namespace Mirevo.Client.Battle;

/// <summary>On an effect that always faces the player.</summary>
public class BillboardRotate : Component;
