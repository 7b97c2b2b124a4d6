using OrvoFramework.Helper;

namespace Tolvan.Demo;

/// <summary>A list of 200 goods that keeps a few rows and fills them again and again.</summary>
public sealed class Market : Window
{
    private const int Goods = 200;

    public Market(DemoGame game)
        : base(game, "Market")
    {
        var list = Get<ListView>("Dialog/List");
        var shelf = new Shelf(this);
        shelf.Items.AddRange(Enumerable.Range(1, Goods));
        list.Adapter = shelf;
    }

    private void Take(int number) => Question.Open(Game, $"Take number {number}?", () =>
    {
        Game.Diary.Note($"took {number}");
        Game.Hud.Earn(Root.Position, 3);
    });

    private sealed class Shelf(Market market) : ListAdapter<int>
    {
        private static readonly string[] Finds =
            ["sunbell-1", "sunbell-4", "sunbell-6", "egg-2", "egg-5", "crystal-2", "crystal-4", "crystal-6", "house-1", "seed-stump"];

        /// <summary>Every row has its own light, which must not leave the list.</summary>
        public override SceneObject CreateRow()
        {
            var row = market.Game.Layouts.Create("Good", market.Root);
            var light = Files.Get<Template>("sfx/common", "eff_common_npcreward").Create();
            light.SetParent(row.Find("Slot"));
            EngineHelper.AddSortingOrder(light, market.Order);
            return row;
        }

        public override void FillRow(int index, SceneObject row)
        {
            var number = Items[index];
            row.Find("Name")!.Get<Label>()!.Text = $"Number {number}";
            row.Find("Slot/Icon")!.Get<Image>()!.Sprite = Pictures.Get(Finds[number * 7 % Finds.Length]);
            var button = row.Find("Take")!.Get<Button>()!;
            button.RemoveListeners();
            button.Clicked += () => market.Take(number);
        }
    }
}
