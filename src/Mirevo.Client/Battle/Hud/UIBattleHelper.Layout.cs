using System.Collections;

namespace Mirevo.Client.Battle;

public static partial class UIBattleHelper
{
    /// <summary>Hides a panel for a frame while its layout updates, because texts only know their size after that.</summary>
    /// <param name="callback">Called when the panel is visible.</param>
    public static void ForceFreshLayout(RectNode? panel, Action? callback)
    {
        if (panel == null)
            return;
        panel.LocalScale = Vector3.Zero;
        Layout.Now(panel);
        UISystem.Instance.StartRoutine(Finish());

        IEnumerator Finish()
        {
            yield return null;
            if (panel.IsDestroyed)
                yield break;
            Layout.Now(panel);
            panel.LocalScale = Vector3.One;
            callback?.Invoke();
        }
    }
}
