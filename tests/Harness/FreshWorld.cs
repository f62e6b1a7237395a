using System.Reflection;
using System.Runtime.Loader;
using Xunit.Abstractions;
using Xunit.Sdk;

namespace Kroxy.Tests;

/// <summary>A test that runs in its own copy of the game's assemblies: every static is as at the first start.</summary>
[XunitTestCaseDiscoverer("Kroxy.Tests.WorldFactDiscoverer", "Kroxy.Tests")]
public sealed class WorldFactAttribute : FactAttribute;

/// <summary>A table of <see cref="WorldFactAttribute"/>s; its rows may hold numbers, texts and enums.</summary>
[XunitTestCaseDiscoverer("Kroxy.Tests.WorldTheoryDiscoverer", "Kroxy.Tests")]
public sealed class WorldTheoryAttribute : TheoryAttribute;

public sealed class WorldFactDiscoverer(IMessageSink sink) : FactDiscoverer(sink)
{
    protected override IXunitTestCase CreateTestCase(
        ITestFrameworkDiscoveryOptions options, ITestMethod method, IAttributeInfo fact) =>
        new WorldTestCase(DiagnosticMessageSink, method, null);
}

public sealed class WorldTheoryDiscoverer(IMessageSink sink) : TheoryDiscoverer(sink)
{
    protected override IEnumerable<IXunitTestCase> CreateTestCasesForDataRow(
        ITestFrameworkDiscoveryOptions options, ITestMethod method, IAttributeInfo theory, object[] row) =>
        [new WorldTestCase(DiagnosticMessageSink, method, row)];

    protected override IEnumerable<IXunitTestCase> CreateTestCasesForTheory(
        ITestFrameworkDiscoveryOptions options, ITestMethod method, IAttributeInfo theory) =>
        [new ExecutionErrorTestCase(DiagnosticMessageSink, default, default, method, "Rows may hold numbers, texts and enums.")];
}

public sealed class WorldTestCase : XunitTestCase
{
    [Obsolete("Only for the test runner.")]
    public WorldTestCase() { }

    public WorldTestCase(IMessageSink sink, ITestMethod method, object[]? row)
        : base(sink, TestMethodDisplay.ClassAndMethod, TestMethodDisplayOptions.None, OnItsOwn(method, row), row) { }

    public override Task<RunSummary> RunAsync(
        IMessageSink sink, IMessageBus bus, object[] fixtures, ExceptionAggregator failures, CancellationTokenSource cancel)
    {
        var world = new FreshWorld();
        var type = world.Twin(TestMethod.TestClass.Class.ToRuntimeType());
        var method = (MethodInfo)type.Module.ResolveMethod(Method.ToRuntimeMethod().MetadataToken)!;
        var row = TestMethodArguments?.Select(value => value is Enum ? Enum.ToObject(world.Twin(value.GetType()), value) : value);
        var test = new XunitTest(this, DisplayName);
        return new XunitTestRunner(test, bus, type, fixtures, method, row?.ToArray(), SkipReason, [], failures, cancel)
            .RunAsync();
    }

    // Worlds share nothing, so the tests of one class need not wait for each other as those of one collection do.
    static TestMethod OnItsOwn(ITestMethod method, object[]? row)
    {
        string name = $"{method.TestClass.Class.Name}.{method.Method.Name}({string.Join(", ", row ?? [])})";
        var collection = new TestCollection(method.TestClass.TestCollection.TestAssembly, null, name);
        return new(new TestClass(collection, method.TestClass.Class), method.Method);
    }
}

/// <summary>Loads the assemblies that keep the game's state anew. All tests share the services and their messages.</summary>
sealed class FreshWorld : AssemblyLoadContext
{
    static int s_nWorlds;

    /// <summary>Code that was compiled ahead runs only once under each path, so every world adds a slash to it.</summary>
    readonly string m_strFolder = AppContext.BaseDirectory + new string('/', Interlocked.Increment(ref s_nWorlds));

    public Type Twin(Type type) => LoadFromAssemblyName(type.Assembly.GetName()).GetType(type.FullName!)!;

    protected override Assembly? Load(AssemblyName assembly) =>
        assembly.Name is "Kroxy.Engine" or "Kroxy.Core" or "Kroxy.Game" or "Kroxy.Content" or "Kroxy.Tests"
            ? LoadFromAssemblyPath($"{m_strFolder}{assembly.Name}.dll")
            : null;
}
