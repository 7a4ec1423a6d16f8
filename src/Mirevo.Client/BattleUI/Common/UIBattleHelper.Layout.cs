using System.Collections;

namespace Mirevo.Client.BattleUI;

public static partial class UIBattleHelper
{
    /// <summary>Lays a panel out unseen: texts have their sizes only after a frame.</summary>
    /// <param name="callback">The panel can be seen now.</param>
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
