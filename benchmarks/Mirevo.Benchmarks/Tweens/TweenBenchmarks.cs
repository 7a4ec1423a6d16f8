/*
 * Sets 500 tweens going, a hundred of each of five kinds, and measures what a frame costs with
 * them in time and in allocated bytes. The scenes are cleared at the end, and one more frame is
 * run.
 */
using Mirevo.Engine;

namespace Mirevo.Benchmarks.Tweens;

sealed class TweenBenchmarks : IBenchmarkGroup
{
    const int Count = 500;

    public string Name => "tweens";

    public void Run(Report report)
    {
        var ease = Ease.Linear;
        for (var i = 0; i < Count; i++)
        {
            var node = new RectNode();
            var tween = (i % 5) switch
            {
                0 => Tween.MoveAnchored(node, new(100, 50), 1),
                1 => Tween.Scale(node, 2, 1),
                2 => Tween.Turn(node, new(0, 0, 90), 1),
                3 => Tween.Fade(node.Add<CanvasGroup>(), 0, 1),
                _ => Tween.Tint(node.Add<Image>(), Color.Red, 1),
            };
            // The variable keeps its value between rounds, so each tween takes the ease after the
            // last one's, and Linear follows InOutBounce. The first gets the one after Linear.
            tween.SetLoops(-1, LoopKind.Yoyo).SetEase(ease = ease == Ease.InOutBounce ? Ease.Linear : ease + 1);
        }
        report.Limit("A frame with 500 running tweens", Measure.Seconds(Frame.Run) * 1e3, "ms", .2);
        report.Limit("Bytes allocated by 300 such frames", Measure.Allocated(Frame.Run, 300), "bytes", 0);
        Scenes.Clear();
        Frame.Run();
    }
}
