/*
 * Waits for the pause, then opens or closes the shop.
 */
using System.Collections;

namespace Mirevo.Client.Battle;

/// <summary>Opens or closes the shop.</summary>
public class StoreViewActive : IDateSet
{
    const float Pause = .3f;

    public bool IsActive;

    public IEnumerator Action()
    {
        yield return Wait.Seconds(Pause);
        // Looked up after the pause, so what counts is whether the shop exists then.
        if (UIHeroSelectPanel.Instance is not { } shop)
            yield break;
        if (IsActive)
            shop.Open();
        else
            shop.CloseShop();
    }
}
