namespace Mirevo.TestKit;

/// <summary>What is shown of a test if it fails.</summary>
public static class TestOutput
{
    /// <summary>Takes the lines of a server that this test starts. From any thread.</summary>
    public static Action<string> OfThisTest
    {
        get
        {
            var test = TestContext.Current.TestOutputHelper;
            return line =>
            {
                try
                {
                    test?.WriteLine(line);
                }
                catch (InvalidOperationException) { } // the test is over, and its server ends
            };
        }
    }
}
