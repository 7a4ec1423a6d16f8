/*
 * Fits the lobby cameras to the shape of the screen by shifting their viewports sideways without
 * resizing them. UpdateCameaAdjust measures how far width by height lies beyond a camera's narrow
 * or wide limit, has CameraCorrect turn that into a slide, and applies it to the recorded
 * viewport. Settings are found by node name, and defaults stand in for cameras without any.
 */
namespace Mirevo.Client.Lobby;

public partial class CityRoleCamera
{
    /// <summary>Differences of shape that nobody sees.</summary>
    const float Unseen = .01f;

    /// <summary>Turns a child as the template has it, and slides its camera's picture to suit the screen.</summary>
    /// <param name="beUpdate">Also while it is switched off.</param>
    public void UpdateCameaAdjust(Node tmpTans, bool beUpdate)
    {
        if (!beUpdate && !tmpTans.ActiveSelf)
            return;
        var name = tmpTans.Name;
        tmpTans.LocalAngles = _locaEulerAngles.GetValueOrDefault(name);
        if (tmpTans.Get<Camera>() is not { } camera || !_locaRact.TryGetValue(name, out var usual))
            return;
        // At 1024 by 768 with default settings, shape is 1.333, so narrow is 0.097 and wide is
        // negative. The slide is 0.5 * 0.097, about 0.048 of the screen's width.
        var shape = Screen.Width / (float)Screen.Height;
        var narrow = (GetCameraCorrectScreenX(name, false) - shape) * GetCameraCorrectRadius(name, false);
        var wide = (shape - GetCameraCorrectScreenX(name, true)) * GetCameraCorrectRadius(name, true);
        if (narrow <= Unseen && wide <= Unseen)
        {
            camera.Viewport = usual;
            return;
        }
        var slide = narrow > Unseen ? CalcCameraCorrect(name, false, narrow) : CalcCameraCorrect(name, true, wide);
        // Left cameras move right and right cameras move left. Starting from the recorded
        // rectangle keeps repeated calls from adding up.
        if (CheckCameraPosByName(name, left: true))
            camera.Viewport = new Rect(usual.X + slide, usual.Y, usual.Width, usual.Height);
        else if (CheckCameraPosByName(name, left: false))
            camera.Viewport = new Rect(usual.X - slide, usual.Y, usual.Width, usual.Height);
    }

    public bool CheckCameraPosByName(string name, bool left) => (left ? leftCamera : rightCamera).Exists(node => node != null && node.Name == name);

    /// <summary>A whole screen for a camera without settings.</summary>
    public float CalcCameraCorrect(string name, bool right, float maxAllAdjust) => CorrectOf(name)?.SlideFor(maxAllAdjust, right) ?? 1;

    public float GetCameraCorrectRadius(string name, bool right) => (right ? CorrectOf(name)?.rightRadius : CorrectOf(name)?.leftRadius) ?? 1;

    public float GetCameraCorrectScreenX(string name, bool right) => right
        ? CorrectOf(name)?.rightScreenX ?? CameraCorrect.DefaultWide
        : CorrectOf(name)?.leftScreenX ?? CameraCorrect.DefaultNarrow;

    /// <summary>
    /// The first match wins. Entries without a camera are skipped, as that field is optional.
    /// </summary>
    CameraCorrect? CorrectOf(string name) => Array.Find(cameraCorrects, correct => correct.camera != null && correct.camera.Name == name);
}
