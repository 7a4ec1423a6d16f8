using System.Collections;

namespace Mirevo.Desktop;

/// <summary>Lets the pieces attack each other in an endless loop.</summary>
sealed class BattleShowBlows : Component
{
    const float FirstPause = .2f, Pause = .55f, Rise = 40, RiseTime = .6f;

    /// <summary>Index of the target, effect and damage.</summary>
    static readonly (int Target, string Effect, int Damage)[] _blows =
    [
        (9, "hit_crit", 338), (2, "hit_magic:hollowkin", 61), (10, "hit_blade", 87), (4, "heal", 0),
        (11, "hit_magic:mothling", 142), (1, "hit_blunt", 45),
    ];

    Node[] _figures = [];
    Camera? _camera;

    public void Begin(Node[] pieces, Camera seenBy)
    {
        (_figures, _camera) = (pieces, seenBy);
        StartRoutine(Fight());
    }

    IEnumerator Fight()
    {
        var number = WindowShow.Template("Samples/SampleDamage");
        yield return Wait.Seconds(FirstPause);
        for (var i = 0; ; i = (i + 1) % _blows.Length)
        {
            var (target, effect, damage) = _blows[i];
            Play(effect, _figures[target]);
            if (damage > 0)
                Show(damage, number.Copy(Node), _figures[target]);
            yield return Wait.Seconds(Pause);
        }
    }

    static void Play(string effect, Node figure)
    {
        var name = effect.Split(':');
        var tone = name.Length > 1 ? name[1] : "";
        var particles = new Node(effect, Sources.Socket(figure, Sources.Effects.Get(name[0], tone).Socket) ?? figure).Add<Particles>();
        (particles.Library, particles.Effect, particles.Tone) = (Sources.Effects, name[0], tone);
        particles.Play();
        particles.Node.Destroy(particles.Duration);
    }

    void Show(int damage, Node number, Node figure)
    {
        number.Find("number")!.Get<TextGraphic>()!.Content = $"-{damage}";
        var head = _camera!.WorldToScreen((Sources.Socket(figure, "m_buff") ?? figure).Position);
        number.Position = Get<Canvas>()!.ScreenToWorld(new Vector2(head.X, head.Y)) + new Vector3(0, Rise / 4, 0);
        number.LocalScale = new Vector3(1.3f);
        Tween.Scale(number, 1, RiseTime / 2);
        Tween.MoveLocalY(number, number.LocalPosition.Y + Rise, RiseTime).OnComplete(() => number.Destroy());
    }
}
