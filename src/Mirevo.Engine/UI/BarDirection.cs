/*
 * Splits a bar's direction into an axis and a sense: Left is horizontal and reversed, Up is
 * vertical and not reversed.
 */
namespace Mirevo.Engine;

/// <summary>Where values of sliders and scroll bars rise.</summary>
public enum BarDirection { Right, Left, Up, Down }

static class BarDirections
{
    public static Axis Axis(this BarDirection direction) =>
        direction is BarDirection.Right or BarDirection.Left ? Engine.Axis.Horizontal : Engine.Axis.Vertical;

    public static bool IsReversed(this BarDirection direction) => direction is BarDirection.Left or BarDirection.Down;
}
