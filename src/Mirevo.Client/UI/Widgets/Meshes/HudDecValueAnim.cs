/*
 * Moves the value of a Mesh3DSprite towards a target over several frames. FreshValue only stores
 * the target for HookUpdate to approach, while SetValue also changes the bar at once. The bar is
 * found and prepared on first use of Sprite.
 */
namespace Mirevo.Client.UI;

/// <summary>Lets a bar in the scene follow its value.</summary>
public class HudDecValueAnim : Component
{
    public int RenderQueue = 3000;
    public EMoveType MoveType;

    /// <summary>Share of the way, or of the whole bar, in a second.</summary>
    public float Speed = 3;

    Mesh3DSprite? _sprite;
    float _targetValue;

    public enum EMoveType { Lerp, Move }

    public Mesh3DSprite? Sprite
    {
        get
        {
            if (_sprite != null)
                return _sprite;
            if (Get<Mesh3DSprite>() is not { } sprite)
            {
                LogHandler.Instance.AddException("Mesh3DSprite is null");
                return null;
            }
            // Create takes the node's current position and scale as the full bar, so it runs
            // before a value shrinks them here.
            sprite.Create();
            if (sprite.Mat != null)
                sprite.Mat.Queue = RenderQueue;
            return _sprite = sprite;
        }
    }

    /// <summary>Goes there.</summary>
    public void FreshValue(float value) => _targetValue = value;

    /// <summary>Is there at once.</summary>
    public void SetValue(float value)
    {
        _targetValue = value;
        Sprite?.SetValue(value, isHorizontal: true);
    }

    protected override void HookUpdate()
    {
        // Looks first, because the getter would log an exception each frame without a sprite.
        if (_sprite == null && Get<Mesh3DSprite>() == null || Sprite is not { } sprite)
            return;
        var (now, step) = (sprite.GetValue(), Speed * Time.Delta);
        // With a step of 0.06 from 1 towards 0.5, Move gives 0.94 and Lerp 0.97. The clamps
        // prevent overshooting.
        if (now != _targetValue)
            sprite.SetValue(MoveType == EMoveType.Move
                ? now + Math.Clamp(_targetValue - now, -step, step)
                : float.Lerp(now, _targetValue, Math.Clamp(step, 0, 1)), isHorizontal: true);
    }
}
