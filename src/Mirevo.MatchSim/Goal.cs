namespace Mirevo.MatchSim;

/// <summary>One line for each thing that must hold, with what was measured.</summary>
static class Goal
{
    public static bool Check(bool holds, string what)
    {
        Console.WriteLine($"  {(holds ? "pass" : "FAIL")}  {what}");
        return holds;
    }
}
