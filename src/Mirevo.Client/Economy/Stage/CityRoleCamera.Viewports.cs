/*
 * Fits the cameras under this node to the screen's aspect ratio by sliding their viewports
 * sideways. UpdateCameaAdjust starts from the rotation and viewport that Initialize stored by
 * child name, so repeated calls don't add up. The other methods look up the settings for a name
 * and supply defaults where there are none.
 */
namespace Mirevo.Client.Economy;

public partial class CityRoleCamera
{
    /// <summary>Smaller differences in aspect ratio are ignored.</summary>
    const float Unseen = .01f;

    /// <summary>Resets a child's rotation and shifts its camera's picture to suit the screen.</summary>
    /// <param name="beUpdate">Also updates it while inactive.</param>
    public void UpdateCameaAdjust(Node tmpTans, bool beUpdate)
    {
        // SetCameraStatByName passes false after switching a child, so one just switched off is
        // skipped here; GetCameraTransform passes true.
        if (!beUpdate && !tmpTans.ActiveSelf)
            return;
        var name = tmpTans.Name;
        tmpTans.LocalAngles = _locaEulerAngles.GetValueOrDefault(name);
        if (tmpTans.Get<Camera>() is not { } camera || !_locaRact.TryGetValue(name, out var usual))
            return;
        var shape = Screen.Width / (float)Screen.Height;
        // Each value is the distance beyond a limit, times a radius. With leftScreenX 1.78 and
        // radius 1, a 1280×800 screen has shape 1.6, so narrow is 0.18 and a shift follows.
        var narrow = (GetCameraCorrectScreenX(name, false) - shape) * GetCameraCorrectRadius(name, false);
        var wide = (shape - GetCameraCorrectScreenX(name, true)) * GetCameraCorrectRadius(name, true);
        if (narrow <= Unseen && wide <= Unseen)
        {
            camera.Viewport = usual;
            return;
        }
        var slide = narrow > Unseen ? CalcCameraCorrect(name, false, narrow) : CalcCameraCorrect(name, true, wide);
        // A name in neither list keeps its present viewport. One in both counts as left, whose
        // picture moves right for a positive slide.
        if (CheckCameraPosByName(name, left: true))
            camera.Viewport = new Rect(usual.X + slide, usual.Y, usual.Width, usual.Height);
        else if (CheckCameraPosByName(name, left: false))
            camera.Viewport = new Rect(usual.X - slide, usual.Y, usual.Width, usual.Height);
    }

    public bool CheckCameraPosByName(string name, bool left) =>
        (left ? leftCamera : rightCamera).Exists(node => node != null && node.Name == name);

    /// <summary>The shift of a camera in screen widths; 1 for one without settings.</summary>
    public float CalcCameraCorrect(string name, bool right, float maxAllAdjust) => CorrectOf(name)?.SlideFor(maxAllAdjust, right) ?? 1;

    public float GetCameraCorrectRadius(string name, bool right) =>
        (right ? CorrectOf(name)?.rightRadius : CorrectOf(name)?.leftRadius) ?? 1;

    public float GetCameraCorrectScreenX(string name, bool right) => right
        ? CorrectOf(name)?.rightScreenX ?? CameraCorrect.DefaultWide
        : CorrectOf(name)?.leftScreenX ?? CameraCorrect.DefaultNarrow;

    /// <summary>
    /// The first match wins. Null makes the callers fall back to their defaults.
    /// </summary>
    CameraCorrect? CorrectOf(string name) => Array.Find(cameraCorrects, correct => correct.camera != null && correct.camera.Name == name);
}
