namespace Mirevo.Client.Battle;

/// <summary>Where things of the table are for the controls above it.</summary>
static class GuidePlaces
{
    public static Vector3 OnScreen(Vector3 place) =>
        BattleCamera.HasInstance
            ? UISystem.Instance.Camera_.ScreenToWorld(new Vector3(BattleCamera.Instance.Cam.WorldToScreen(place).AsVector2(), 0)) : place;
}
