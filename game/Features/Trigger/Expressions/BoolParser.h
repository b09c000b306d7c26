#pragma once
#include <variant>

#include "game/Features/Trigger/Data/ExpressionTree.h"

namespace vantor::trigger {

// Parses "A AND (B OR C) XOR D": condition ids, brackets, and three operators of equal precedence that group from the left.
class BoolParser {
 public:
  // Null if the text does not reduce to one tree.
  static Ptr<ExpressionTreeNode> GetRootExpressionNode(std::string_view expression);

 private:
  enum class Bracket { Open, Close };
  using Operand = Ptr<ExpressionTreeNode>;
  using Token = std::variant<Operand, LoogicalOperator, Bracket>;

  explicit BoolParser(std::string_view expression);
  static Token ReadWord(std::string_view word);
  bool CombineInnerNodes();
  bool ClearBrackets();
  bool IsBracket(size_t index, Bracket bracket) const;

  std::vector<Token> tokens;
};

}  // namespace vantor::trigger
